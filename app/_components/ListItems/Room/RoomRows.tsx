/*
 * Lists rooms as gliding rows and opens the one that is clicked. The id, optional in `ListedRoom`,
 * is required here since it serves as the key of each row.
 */
import { useMakeWayForRoute } from '~/_components/Modals/useMakeWayForRoute'
import { GlidingRows } from '../GlidingRows'
import { type ListedRoom, RoomItem } from './RoomItem'
import { useOpenRoom } from './useOpenRoom'

export function RoomRows({ rooms }: { rooms: readonly (ListedRoom & { id: number })[] }) {
  useMakeWayForRoute()
  const openRoom = useOpenRoom()
  return (
    <GlidingRows ids={rooms.map(({ id }) => id)}>
      {rooms.map((room) => (
        <RoomItem key={room.id} room={room} onOpen={openRoom} />
      ))}
    </GlidingRows>
  )
}
