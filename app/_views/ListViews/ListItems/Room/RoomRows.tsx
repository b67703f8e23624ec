/*
 * Draws rooms as gliding rows, each of which leads to its room's address when opened.
 */
import { useHistory } from 'kits/router/AppRouter'
import { useCallback } from 'react'
import { useMakeWayForRoute } from '~/_components/Modals/useMakeWayForRoute'
import { GlidingRows } from '../GlidingRows'
import { type ListedRoom, RoomItem } from './RoomItem'

/**
 * The ids go to GlidingRows in the order of the items, since it pairs the two by index.
 */
export function RoomRows({ rooms }: { rooms: readonly (ListedRoom & { id: number })[] }) {
  useMakeWayForRoute()
  const history = useHistory()
  const handleOpen = useCallback(({ id }: ListedRoom) => history.push(`/rooms/${id}`), [history])
  return (
    <GlidingRows ids={rooms.map(({ id }) => id)}>
      {rooms.map((room) => (
        <RoomItem key={room.id} room={room} onOpen={handleOpen} />
      ))}
    </GlidingRows>
  )
}
