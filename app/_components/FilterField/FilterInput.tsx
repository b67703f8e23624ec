import { ClearableInput, type ClearableInputProps } from 'kits/form-controls/formControlsIndex'
import { useFilterLook } from './useFilterLook'

interface FilterInputProps extends Omit<ClearableInputProps, 'onChange' | 'onInputChange' | 'showAdornment'> {
  labelId?: string
  /** Gets the whole text at every change. */
  onChange?: (text: string) => void
  hideAdornment?: boolean
}

/** The filter box of lists that follow each key. */
export const FilterInput = ({ labelId, onChange, hideAdornment = false, ...input }: FilterInputProps) => (
  <ClearableInput {...useFilterLook(labelId)} {...input} showAdornment={!hideAdornment} onInputChange={onChange} />
)
