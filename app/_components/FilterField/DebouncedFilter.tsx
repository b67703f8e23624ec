import { DebouncedInput, type DebouncedInputProps } from 'kits/form-controls/formControlsIndex'
import { useFilterLook } from './useFilterLook'

/** The filter box of lists that follow it once typing has paused. */
export const DebouncedFilter = (props: Pick<DebouncedInputProps, 'value' | 'onChange'>) => (
  <DebouncedInput {...useFilterLook()} {...props} />
)
