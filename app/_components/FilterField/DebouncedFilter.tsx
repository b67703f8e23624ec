import { DebouncedInput, type DebouncedInputProps } from 'kits/form-controls/formControlsIndex'
import { useFilterLook } from './useFilterLook'

interface DebouncedFilterProps
  extends Pick<DebouncedInputProps, 'value' | 'onChange' | 'delay' | 'padded' | 'placeholder' | 'suffix'> {
  labelId?: string
}

/** The filter box of lists that follow it once typing has paused. */
export const DebouncedFilter = ({ labelId, ...input }: DebouncedFilterProps) => (
  <DebouncedInput {...useFilterLook(labelId)} {...input} />
)
