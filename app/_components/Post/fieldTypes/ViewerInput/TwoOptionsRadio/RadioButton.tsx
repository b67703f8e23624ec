/*
 * Draws one answer of a pair and decides what a press does. A press on an event of a series first
 * asks which events are meant; otherwise the answer goes straight to `onClick`.
 */
import { faCheck } from '@fortawesome/free-solid-svg-icons/faCheck'
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { AnswerButton } from '../AnswerButton'
import type { Answer, ChoosableOption } from '../ViewerInputOptions'
import { type SendAnswer, useAskForOccurrences } from './useAskForOccurrences'

export interface RadioButtonProps {
  option: ChoosableOption
  /**
   * 0 gets the tick; later ones get the cross, and the secondary colour once chosen.
   */
  index: number
  selectedValue: Answer
  onClick: SendAnswer
  /** The post is an event of a series. */
  isRecurring?: boolean
}

export function RadioButton({ option, index, selectedValue, onClick, isRecurring }: RadioButtonProps) {
  const askForOccurrences = useAskForOccurrences(onClick)
  const isSelected = option.value === selectedValue
  const choose = () => {
    // `aria-disabled` doesn't stop clicks, so the chosen answer has to ignore them itself.
    if (isSelected) return
    if (isRecurring) askForOccurrences(option.value)
    else void onClick(option.value)
  }
  return (
    <AnswerButton
      option={option}
      isSelected={isSelected}
      secondary={isSelected && index > 0}
      rightIcon={index ? faXmark : faCheck}
      aria-disabled={isSelected} // `disabled` would take the focus away
      onClick={choose}
    />
  )
}
