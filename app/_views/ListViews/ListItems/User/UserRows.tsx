import { useLatest } from 'kits/react-tools/useLatest'
import { useHistory } from 'kits/router/AppRouter'
import { useRouteParams } from 'kits/router/Switch'
import { useCallback } from 'react'
import { useModal } from '~/_components/Modals/useModal'
import { GlidingRows } from '../GlidingRows'
import { getMemberPath } from './getMemberPath'
import { type ListedUser, UserItem } from './UserItem'

interface UserRowsProps {
  users: readonly ListedUser[]
  /** Their room, where it isn't that of the address. */
  roomId?: number | string
}

export function UserRows({ users, roomId }: UserRowsProps) {
  const params = useRouteParams()
  const openId = Number(params.userId)
  const latest = useLatest({ history: useHistory(), modals: useModal(), roomId: roomId ?? params.roomId })
  const handleOpen = useCallback(
    ({ id }: ListedUser) => {
      const { history, modals, roomId } = latest.current
      history.push(getMemberPath(history.location.pathname, id, roomId))
      modals.closeModal() // the list may stand in one
    },
    [latest],
  )
  return (
    <GlidingRows ids={users.map(({ id }) => id)}>
      {users.map((user) => (
        <UserItem key={user.id} user={user} selected={user.id === openId} onOpen={handleOpen} />
      ))}
    </GlidingRows>
  )
}
