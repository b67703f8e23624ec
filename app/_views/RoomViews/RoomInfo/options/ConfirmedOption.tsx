import { useEffect, useRef } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { useFocusPassedToList } from '~/_views/ListViews/useFocusPassedToList'
import { OptionButton, type OptionButtonProps } from './OptionButton'

interface ConfirmedOptionProps extends Omit<OptionButtonProps, 'onClick'> {
  /** The phrase of what the member is asked. */
  messageId?: string
  /** The question closes once it has succeeded, and stays with the reason of a failure. */
  action: () => unknown
}

/** An option that asks before it does something. */
export function ConfirmedOption({ messageId, action, ...button }: ConfirmedOptionProps) {
  const { openModal } = useModal()
  const close = useRef<() => void>(undefined)
  useEffect(() => () => close.current?.(), []) // the question goes with its room
  const ask = () => {
    if (button.loading) return
    close.current = openModal(
      ModalTypes.confirmAction,
      { title: <Translate id={button.label} /> },
      { message: messageId && <Translate id={messageId} />, confirmAction: action },
    )
  }
  // Once done, it makes way for its opposite.
  return <OptionButton {...button} ref={useFocusPassedToList()} onClick={ask} />
}
