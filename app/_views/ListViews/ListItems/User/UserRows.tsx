/*
 * Lists members as gliding rows and leads from a pressed one to the address that getMemberPath
 * picks. The room comes from the caller or else from the address, and it counts both for that path
 * and for whether the rows are given a room to manage.
 */
import { useLatest } from 'kits/react-tools/useLatest'
import { useHistory } from 'kits/router/AppRouter'
import { useRouteParams } from 'kits/router/Switch'
import { useCallback } from 'react'
import { useMakeWayForRoute } from '~/_components/Modals/useMakeWayForRoute'
import { useIsRoomAdmin } from '~/graphql/hooks/rooms/query/useIsRoomAdmin'
import { GlidingRows } from '../GlidingRows'
import { getMemberPath } from './getMemberPath'
import type { ListedUser } from './ListedUser'
import { UserItem } from './UserItem'

interface UserRowsProps {
  users: readonly ListedUser[]
  /** Their room, where it isn't that of the address. */
  roomId?: number | string
  showOnlinePresence?: boolean
}

export function UserRows({ users, showOnlinePresence, ...given }: UserRowsProps) {
  useMakeWayForRoute()
  const params = useRouteParams()
  // Without a userId in the address this is NaN, which equals no id, so no row is selected.
  const openId = Number(params.userId)
  const roomId = given.roomId ?? params.roomId
  const mayManage = useIsRoomAdmin({ roomId })
  // Read at the time of the press, so handleOpen can stay one function while the room or the
  // history changes.
  const latest = useLatest({ history: useHistory(), roomId })
  const handleOpen = useCallback(
    ({ id }: ListedUser) => {
      const { history, roomId } = latest.current
      history.push(getMemberPath(history.location.pathname, id, roomId))
    },
    [latest],
  )
  return (
    <GlidingRows ids={users.map(({ id }) => id)}>
      {users.map((user) => (
        <UserItem
          key={user.id}
          user={user}
          selected={user.id === openId}
          showOnlinePresence={showOnlinePresence}
          managedRoomId={mayManage ? roomId : undefined}
          onOpen={handleOpen}
        />
      ))}
    </GlidingRows>
  )
}
