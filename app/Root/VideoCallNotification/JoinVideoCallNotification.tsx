import { useQuery } from '@apollo/client/react'
import { UserAvatar } from 'kits/content/UserAvatar'
import { useHistory } from 'kits/router/AppRouter'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { type SnackbarKey, Toast, useSnackbar } from 'kits/toasts/toastIndex'
import { useEffect } from 'react'
import { useLocation } from 'react-router'
import { plainPath } from '~/_helpers/location/plainPath'
import { GET_ROOM_VIDEO_CALL_USERS_COUNT } from '~/graphql/gql/src/rooms/query/getRoomVideoCallUsersCount'
import { useRoom } from '~/graphql/hooks/rooms/query/useRoom'
import type { VideoChatEvent } from '~/graphql/hooks/user/subscriptions/useVideoChatUpdatedSubscription'

const Row = styled('div')({ display: 'flex', alignItems: 'flex-start', gap: '0.75rem', fontWeight: 400 })
const Words = styled('div')({ flex: 1, minWidth: 0, maxWidth: '24rem' })
const Actions = styled('div')({ marginBottom: '-0.625rem' }) // the height of the buttons is for thumbs, not for the eye
const Action = styled('button')(({ theme }) => ({
  minHeight: '2.5rem',
  padding: 0,
  border: 0,
  borderRadius: 6,
  background: 'none',
  color: theme.color.neutral[700],
  font: 'inherit',
  fontWeight: 700,
  cursor: 'pointer',
}))

interface JoinVideoCallNotificationProps {
  /** The toast's key in the queue. */
  id: SnackbarKey
  actionUser: NonNullable<VideoChatEvent['actionUser']>
  roomId: number
  userCount: number | null
  /** Brings the member into the call. */
  onJoin: () => void
}

/** The toast that tells of a room's call and leads there. It shows once the room is known, until the member is in its chat. */
export function JoinVideoCallNotification({
  id,
  actionUser,
  roomId,
  userCount,
  onJoin,
}: JoinVideoCallNotificationProps) {
  const { cdn_url = '' } = useAppSettings()
  const history = useHistory()
  const { closeSnackbar } = useSnackbar()
  const { data: room, loading } = useRoom({ roomId })
  const { data: call } = useQuery(GET_ROOM_VIDEO_CALL_USERS_COUNT, { variables: { roomId }, fetchPolicy: 'cache-only' })
  const isOver = call?.getRoomVideoCallUsersCount === 0
  const route = `/rooms/${roomId}/chat`
  const isUnknown = !room.id && !loading
  const isNeedless = plainPath(useLocation().pathname) === route || isUnknown

  // Unseen it could never be closed, and it would keep its place in the queue.
  useEffect(() => {
    if (isNeedless) closeSnackbar(id)
  }, [isNeedless, closeSnackbar, id])

  if (!room.id) return null
  const text = (
    <Row>
      <UserAvatar user={actionUser} size={32} cdnUrl={cdn_url} />
      <Words>
        <strong>{actionUser.displayName}</strong> has {userCount === 1 ? 'started' : 'joined'} "{room.name}" room call.
        <Actions>
          <Action type="button" onClick={() => history.push(route)}>
            View room messages
          </Action>
          {!isOver && (
            <>
              {' or '}
              <Action type="button" onClick={() => history.push(route, onJoin)}>
                join video call
              </Action>
            </>
          )}
        </Actions>
      </Words>
    </Row>
  )
  return <Toast id={id} hideIcon text={text} />
}
