import { useModalContext } from 'kits/editor/modals/modalIndex'
import { useFetchWhenIdle } from 'kits/loaders/useFetchWhenIdle'
import { useLatest } from 'kits/react-tools/useLatest'
import { coverScreen } from 'kits/router/LeaveGate'
import { useCallback, useEffect, useRef } from 'react'
import { ModalTypes } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { closeQuestion } from '~/_views/InviteUsers/unsentInvitations'
import { RightDrawerType } from './RightDrawerType'
import { ConfirmAction, Question } from './RouteLeavingGuard/Dialog'
import type { RightDrawerState } from './useRightDrawerState'

const writing = {
  message: (
    <>
      <p>
        <Translate id="writing_post" defaultText="You have in the middle of creating your post." />
      </p>
      <p>
        <Translate id="writing_post_question" defaultText="Do you want to close your post creation?" />
      </p>
    </>
  ),
  confirmButtonText: <Translate id="writing_post_close" defaultText="Yes, close new post" />,
}

const nothing = {}

interface Options extends Pick<RightDrawerState, 'rightDrawerType' | 'leaveRightDrawer' | 'isRightDrawerWritten'> {
  /** The right drawer covers all other screens. */
  isInTheWay: boolean
}

/**
 * On a phone, whatever leads to another screen closes the right drawer first, and asks before. Returns what runs an action
 * of the header that way.
 */
export function useDrawerInTheWay({ isInTheWay, rightDrawerType, leaveRightDrawer, isRightDrawerWritten }: Options) {
  const { openModal } = useModalContext()
  useFetchWhenIdle(isInTheWay ? ConfirmAction : nothing) // the question must not wait for a server that is away

  // The drawer may close by itself beneath the question, as when a post has been published, or find room on a wider screen.
  const endQuestion = useRef(() => {})
  const isStillInTheWay = useLatest(isInTheWay)
  useEffect(() => {
    if (isInTheWay) return () => endQuestion.current()
  }, [isInTheWay])

  const ask = useCallback(
    (leave: () => void, stay?: () => void) => {
      const question = rightDrawerType === RightDrawerType.addUser ? closeQuestion : writing
      let hasAgreed = false
      const confirmAction = () => {
        hasAgreed = true
      }
      // The dialog has given the focus back by then: whatever is left for may move it on.
      const onClose = () => {
        if (hasAgreed)
          leaveRightDrawer(leave, true, stay) // what is written of a post stays as a draft
        else stay?.()
      }
      endQuestion.current = openModal(
        ModalTypes.confirmAction,
        { onTop: true },
        { ...question, confirmAction, onClose },
        Question,
      )
    },
    [rightDrawerType, openModal, leaveRightDrawer],
  )

  useEffect(() => {
    if (!isInTheWay) return
    return coverScreen((answer, hasAsked) => {
      const leave = () => answer(true)
      const stay = () => answer(!isStillInTheWay.current)
      if (hasAsked || !isRightDrawerWritten()) leaveRightDrawer(leave, false, stay)
      else ask(leave, stay)
    })
  }, [isInTheWay, isStillInTheWay, isRightDrawerWritten, leaveRightDrawer, ask])

  return useCallback(
    <Event,>(event: Event, action: (event: Event) => void) => {
      if (isInTheWay) ask(() => action(event))
      else action(event)
    },
    [isInTheWay, ask],
  )
}
