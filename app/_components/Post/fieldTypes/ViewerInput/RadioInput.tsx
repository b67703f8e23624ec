/*
 * Draws a wrapping row of answer buttons and reports the value of the one that is pressed. It
 * holds no state: the caller passes the new `selectedValue` back in.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import { AnswerButton } from './AnswerButton'
import type { Answer, ChoosableOption } from './ViewerInputOptions'

const Row = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: '0.5rem' })

interface RadioInputProps<Value extends Answer> {
  options: ChoosableOption<Value>[]
  /**
   * Compared strictly, so 0 doesn't mark "0"; null or undefined leaves all buttons unmarked.
   */
  selectedValue?: Value | null
  onClick: (value: Value) => void
  /** Says to screen readers what is chosen. */
  label?: string | null
}

/** One answer of several, each of them a button. */
export const RadioInput = <Value extends Answer>({
  options,
  selectedValue,
  onClick,
  label,
}: RadioInputProps<Value>) => (
  <Row role="group" aria-label={label ?? undefined}>
    {options.map((option) => (
      <AnswerButton
        key={option.value}
        option={option}
        isSelected={option.value === selectedValue}
        width="auto"
        onClick={() => onClick(option.value)}
      />
    ))}
  </Row>
)
