import { ClearableInput, type ClearableInputProps } from 'kits/form-controls/formControlsIndex'
import { useFilterLook } from '~/_components/FilterField/useFilterLook'

interface FilterInputProps extends Omit<ClearableInputProps, 'onChange' | 'onInputChange' | 'showAdornment'> {
  /** Gets the whole text at every change. */
  onChange?: (text: string) => void
  hideAdornment?: boolean
}

export const FilterInput = ({ onChange, hideAdornment = false, ...input }: FilterInputProps) => (
  <ClearableInput {...useFilterLook()} {...input} showAdornment={!hideAdornment} onInputChange={onChange} />
)
