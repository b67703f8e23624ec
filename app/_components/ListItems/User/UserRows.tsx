/*
 * Lists members, marks the one whose id stands in the route, and offers the menu in rooms that the
 * signed-in member manages. One `roomId`, from the caller or else from the route, serves the check
 * of rights, the path that a member opens at and the menu alike.
 */
import { useRouteParams } from 'kits/router/Switch'
import { useMakeWayForRoute } from '~/_components/Modals/useMakeWayForRoute'
import { useIsRoomAdmin } from '~/graphql/hooks/rooms/query/useIsRoomAdmin'
import { GlidingRows } from '../GlidingRows'
import type { ListedUser } from './ListedUser'
import { UserItem } from './UserItem'
import { useOpenMember } from './useOpenMember'

interface UserRowsProps {
  users: readonly ListedUser[]
  /** Their room, where it isn't that of the address. */
  roomId?: number | string
  showOnlinePresence?: boolean
}

export function UserRows({ users, showOnlinePresence, ...given }: UserRowsProps) {
  useMakeWayForRoute()
  const params = useRouteParams()
  // Without a `userId` in the route this is NaN, which equals no id, so no row is selected.
  const openId = Number(params.userId)
  const roomId = given.roomId ?? params.roomId
  const mayManage = useIsRoomAdmin({ roomId })
  const openMember = useOpenMember(roomId)
  return (
    <GlidingRows ids={users.map(({ id }) => id)}>
      {users.map((user) => (
        <UserItem
          key={user.id}
          user={user}
          selected={user.id === openId}
          showOnlinePresence={showOnlinePresence}
          managedRoomId={mayManage ? roomId : undefined}
          onOpen={openMember}
        />
      ))}
    </GlidingRows>
  )
}
