/*
 * Ties a room's call to the life of a React element. Mounting starts the call through `startCall`,
 * whose callbacks become toasts, activity reports and the `call` state; unmounting or leaving the
 * page ends it. Once `call` is set, two more things hang on it: the host's regular check-in of who
 * is there, and `countCompanyAsInput`. `onLeft` is the one exit, and closes both an open question
 * and the modal.
 */
import { useErrorSnackbar, useFailureToast, useSnackbar } from 'kits/toasts/toastIndex'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useModal } from '~/_components/Modals/useModal'
import { useInterval } from '~/_helpers/useInterval'
import { PhraseError } from '~/_translate/PhraseError'
import { useVideoCallsSettings } from '~/graphql/hooks/settings/featureSwitches'
import { useUpdateUserActivity } from '~/graphql/hooks/user/mutations/useUpdateUserActivity'
import { useUpdateUsersActivity } from '~/graphql/hooks/user/mutations/useUpdateUsersActivity'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { countCompanyAsInput } from './countCompanyAsInput'
import { getAdmission } from './getAdmission'
import { isUserAllowedToJoin } from './isUserAllowedToJoin'
import { loadMeeting } from './meeting/loadMeeting'
import { readParticipantName } from './readParticipantName'
import { startCall } from './startCall'
import type { Call } from './ZoomContext'
import { MICROPHONE_FAILURE } from './ZoomFooter'

/**
 * In ms, so the host checks the participants in every two minutes.
 */
const NOTIFY_PEOPLE_ON_CALL_INTERVAL = 120_000
const JOIN_FAILURE = new PhraseError('call_not_joined', 'The video call could not be joined. Please try again.')
const REMOVED_FAILURE = new PhraseError(
  'call_removed',
  'You are unable to join this session from this device, because you have been removed by administrator. Please try again later',
)
const OTHER_SESSION_FAILURE = new PhraseError(
  'call_other_session_open',
  'Your other session could not be closed. Please end it there.',
)
/** The service's answer to who was removed from the meeting before. */
const REMOVED = 3009

interface VideoCallProps {
  roomId: number
  /** Closes the call's own modal. */
  closeModal: () => void
}

/** Joins the room's call, and leaves it with the element. Undefined until the member is in. */
export function useVideoCall({ roomId, closeModal }: VideoCallProps): Call | undefined {
  const [call, setCall] = useState<Call>()
  const user = useUser().data
  const { allowSameUserMultipleTimes } = useVideoCallsSettings()
  const { openModal } = useModal()
  const { enqueueSnackbar } = useSnackbar()
  const { enqueueError } = useErrorSnackbar()
  const { tellFailure: tellSilence } = useFailureToast(MICROPHONE_FAILURE.id)
  const { tellFailure, takeBackFailure } = useFailureToast(JOIN_FAILURE.id)
  const { updateUserActivity } = useUpdateUserActivity()
  const { updateUsersActivity } = useUpdateUsersActivity()
  // Does nothing until a question has been opened, so `onLeft` can call it in either case.
  const closeQuestion = useRef(() => {})

  const report = (action: 'video_call' | 'end_video_call', meta?: { isHost: boolean }) =>
    // What gets lost is mended by the host's reports.
    void updateUserActivity({ action, meta: { roomId, ...meta } }).catch(() => {})

  // An effect event sees the values of the latest render, so the effect below can start the call
  // once and needs no dependencies.
  const start = useEffectEvent(() => {
    takeBackFailure()
    const { leave } = startCall({
      roomId,
      loadMeeting,
      getAdmission: () => getAdmission(roomId, user!),
      // Only an explicit `false` of the setting leads to the question. While it is undefined the
      // member may stay without being asked.
      mayStay: async (meeting) =>
        allowSameUserMultipleTimes !== false ||
        isUserAllowedToJoin({
          meeting,
          openModal,
          // Kept so that leaving can close a question that is still open, for example when the
          // join limit runs out before the member answers.
          onOpen: (close) => {
            closeQuestion.current = close
          },
          onRemoveFailure: () => enqueueError(OTHER_SESSION_FAILURE),
        }),
      // Whether the member is host is read when `end` is called, not when they join. A host ends
      // the call for everybody, others just leave it.
      onJoined: (meeting) => setCall({ meeting, roomId, end: () => leave({ endForAll: meeting.getSelf()?.isHost }) }),
      // Anything may be thrown here. An error without an `errorCode`, such as that of the time
      // limit, gets the general message.
      onJoinFailure: (error) =>
        tellFailure((error as { errorCode?: number }).errorCode === REMOVED ? REMOVED_FAILURE : JOIN_FAILURE),
      onMicrophoneFailure: () => tellSilence(MICROPHONE_FAILURE),
      onClosed: () => enqueueSnackbar('Video session has been closed by the host'),
      reportStart: () => report('video_call'),
      // The flag tells whether the call was ended for everybody. It is true after a host's `end`,
      // but false when the same host leaves by closing the page.
      reportEnd: (isHost) => report('end_video_call', { isHost }),
      onLeft() {
        closeQuestion.current()
        closeModal()
      },
    })
    return leave
  })

  useEffect(() => {
    let leave = () => {}
    // Strict rendering takes the first element away at once: that one never starts.
    const timer = setTimeout(() => {
      leave = start()
    })
    // `leave` is replaced once the timer has fired, so the listener has to look it up when called.
    // Registering `leave` itself would keep the empty function.
    const leaveWithPage = () => leave()
    window.addEventListener('pagehide', leaveWithPage)
    return () => {
      clearTimeout(timer)
      window.removeEventListener('pagehide', leaveWithPage)
      leave()
    }
  }, [])

  useInterval(() => {
    if (!call?.meeting.getSelf()?.isHost) return
    // `Ben:2` gives 2. A name without a colon gives an empty id, which parses to NaN and is
    // filtered out.
    const userIds = call.meeting
      .getParticipants()
      .map(({ name }) => Number.parseInt(readParticipantName(name).userId, 10))
      .filter(Boolean) // who has come by telephone is no member
    updateUsersActivity({ action: 'video_call_check_in', meta: { roomId }, userIds }).catch(() => {}) // the next one counts
  }, NOTIFY_PEOPLE_ON_CALL_INTERVAL)

  // Until the member is in, there is nothing to count. What `countCompanyAsInput` returns goes to
  // React as the effect's cleanup.
  useEffect(() => call && countCompanyAsInput(call.meeting), [call])

  return call
}
