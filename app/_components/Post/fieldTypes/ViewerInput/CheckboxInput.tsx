import { Checkbox } from 'kits/form-controls/formControlsIndex'
import type { Answer, ViewerInputOption } from './ViewerInputOptions'

interface CheckboxInputProps {
  /** By their values. */
  options: Record<Answer, ViewerInputOption>
  selectedValue: Answer
  onClick: (answer: 0 | 1) => void
}

/** One tick; its label may say something else once it is there. */
export const CheckboxInput = ({ options, selectedValue, onClick }: CheckboxInputProps) => (
  <Checkbox
    inlineLabel
    fullWidth={false}
    secondary={!selectedValue}
    label={options[selectedValue]?.label}
    checked={!!selectedValue}
    onChange={(_, isTicked) => onClick(isTicked ? 1 : 0)}
  />
)
