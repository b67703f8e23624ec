import { useLatest } from 'kits/react-tools/useLatest'
import { useHistory } from 'kits/router/AppRouter'
import { useCallback } from 'react'
import { useModal } from '~/_components/Modals/useModal'
import { GlidingRows } from '../GlidingRows'
import { type ListedRoom, RoomItem } from './RoomItem'

export function RoomRows({ rooms }: { rooms: readonly (ListedRoom & { id: number })[] }) {
  const latest = useLatest({ history: useHistory(), modals: useModal() })
  const handleOpen = useCallback(
    ({ id }: ListedRoom) => {
      latest.current.history.push(`/rooms/${id}`)
      latest.current.modals.closeModal() // the list may stand in one
    },
    [latest],
  )
  return (
    <GlidingRows ids={rooms.map(({ id }) => id)}>
      {rooms.map((room) => (
        <RoomItem key={room.id} room={room} onOpen={handleOpen} />
      ))}
    </GlidingRows>
  )
}
