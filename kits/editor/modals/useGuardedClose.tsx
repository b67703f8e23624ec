import { uniq } from 'es-toolkit'
import { BusMessageType, useMessageBus } from 'kits/message-bus/MessageBus'
import { useText } from 'kits/settings-theme/failureText'
import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import type { EnclosingModal, Question } from './EnclosingModal'
import { useModalContext } from './ModalContext'
import { BaseModalType } from './modalTypes'

/** For the frame of a modal: its member closes it at once, or after a yes to what its elements ask. */
export function useGuardedClose(
  closeModal: () => void,
  { readTitle, closesInBody, textId }: Pick<EnclosingModal, 'readTitle' | 'closesInBody' | 'textId'>,
) {
  const { openModal } = useModalContext()
  const title = useText('unsaved_content', 'Unsaved Content')
  const [questions] = useState(() => new Set<Question>())
  const closeQuestion = useRef(() => {})
  useEffect(() => () => closeQuestion.current(), []) // there is nothing left to ask about

  const leaveModal = useCallback(() => {
    const messages = [...questions].flatMap(({ message, when }) => (when() ? [message] : []))
    if (!messages.length) return closeModal()
    if (messages.includes(undefined)) return
    closeQuestion.current() // the browser's buttons work beneath it, and ask anew
    closeQuestion.current = openModal(
      BaseModalType.confirmAction,
      { title },
      {
        message: uniq(messages).map((message) => <div key={message}>{message}</div>),
        confirmAction() {
          closeQuestion.current() // first: a modal that others stand over keeps its place
          closeModal()
        },
      },
    )
  }, [questions, openModal, closeModal, title])

  // The drawer opens beneath all modals, whichever of them has asked for it.
  const { message } = useMessageBus()
  const [sentBefore] = useState(message)
  useEffect(() => {
    if (message?.type === BusMessageType.openDrawer && message !== sentBefore) leaveModal()
  }, [message, sentBefore, leaveModal])

  const enclosing = useMemo<EnclosingModal>(
    () => ({ closeModal, leaveModal, readTitle, questions, closesInBody, textId }),
    [closeModal, leaveModal, readTitle, questions, closesInBody, textId],
  )
  return { enclosing, leaveModal }
}
