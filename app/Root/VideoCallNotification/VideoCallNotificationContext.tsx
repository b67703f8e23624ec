import { useApolloClient } from '@apollo/client/react'
import { useHistory } from 'kits/router/AppRouter'
import { type SnackbarKey, useSnackbar } from 'kits/toasts/toastIndex'
import { createContext, type ReactNode, useContext, useEffect, useMemo, useRef } from 'react'
import { useOpenVideoCall } from '~/_components/Modals/useOpenVideoCall'
import { plainPath } from '~/_helpers/location/plainPath'
import { GET_ROOM_VIDEO_CALL_USERS_COUNT } from '~/graphql/gql/src/rooms/query/getRoomVideoCallUsersCount'
import { useVideoCallsEnabled } from '~/graphql/hooks/settings/featureSwitches'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import {
  useVideoChatUpdatedSubscription,
  type VideoChatEvent,
} from '~/graphql/hooks/user/subscriptions/useVideoChatUpdatedSubscription'
import { useNotifyBrowser } from '~/mobile/useNotifyBrowser'
import { JoinVideoCallNotification } from './JoinVideoCallNotification'

/** Lasting notices of a large call would cover the page, and hold up every other toast. */
const MOST_NOTICES = 3

type LatestCall = Partial<Pick<VideoChatEvent, 'roomId' | 'userCount'>>

const VideoCallNotificationContext = createContext<LatestCall | undefined>(undefined)
export const useVideoCallNotificationContext = () => useContext(VideoCallNotificationContext)

/**
 * Keeps the count of each room's call up to date, and tells the member who starts or joins one. It stands around the frame
 * also where the tenant allows no calls: switching them must not draw the frame anew.
 */
export function VideoCallNotificationContextProvider({ children }: { children: ReactNode }) {
  const isEnabled = useVideoCallsEnabled()
  const userId = useUser().data?.id as number
  const client = useApolloClient()
  const history = useHistory()
  const openVideoCall = useOpenVideoCall()
  const { enqueueSnackbar, closeSnackbar } = useSnackbar()
  const { notifyBrowser } = useNotifyBrowser()
  const lastEventId = useRef<number>(undefined)
  const notices = useRef<SnackbarKey[]>([])

  // Toasts outlive this element, but the next member in this tab has no part in these calls.
  useEffect(() => {
    if (isEnabled) return () => notices.current.forEach(closeSnackbar)
  }, [isEnabled, closeSnackbar])

  const handleEvent = ({ id, roomId, userCount, actionUser, userAction }: VideoChatEvent) => {
    if (id === lastEventId.current || !roomId) return
    lastEventId.current = id
    client.writeQuery({
      query: GET_ROOM_VIDEO_CALL_USERS_COUNT,
      variables: { roomId },
      data: { getRoomVideoCallUsersCount: userCount },
    })
    if (userAction !== 'join' || !actionUser) return

    const route = `/rooms/${roomId}/chat`
    if (userCount === 1 && actionUser.id !== userId)
      notifyBrowser({
        title: 'Video chat started',
        body: `${actionUser.displayName} has started a video call in a chat room.`,
        iconUrl: actionUser.avatarSrc ?? undefined,
        route,
      })
    if (plainPath(history.location.pathname) === route) return
    const notice = enqueueSnackbar('', {
      persist: true,
      isBelowHead: true,
      content: (key) => (
        <JoinVideoCallNotification
          id={key}
          actionUser={actionUser}
          roomId={roomId}
          userCount={userCount}
          onJoin={() => openVideoCall(roomId)}
        />
      ),
    })
    notices.current.push(notice)
    if (notices.current.length > MOST_NOTICES) closeSnackbar(notices.current.shift())
  }

  const { data } = useVideoChatUpdatedSubscription({ userId, skip: !isEnabled, onEvent: handleEvent })
  const { roomId, userCount } = data?.videoChatUpdated ?? {}
  const latestCall = useMemo(() => ({ roomId, userCount }), [roomId, userCount])
  return (
    <VideoCallNotificationContext value={isEnabled ? latestCall : undefined}>{children}</VideoCallNotificationContext>
  )
}
