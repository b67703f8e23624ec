import { useState } from 'react'

const none: number[] = []

/** Rooms are shown until the member switches them off. Another room that is met switches all of them on again. */
export function useToggledRooms(rooms: { id: number }[]) {
  const [hidden, setHidden] = useState({ among: 0, ids: none })
  const hiddenRoomIds = hidden.among === rooms.length ? hidden.ids : none
  const toggledRoomIds = rooms.map(({ id }) => id).filter((id) => !hiddenRoomIds.includes(id))
  const toggleRoom = (id: number) => {
    const others = hiddenRoomIds.filter((hiddenId) => hiddenId !== id)
    setHidden({ among: rooms.length, ids: toggledRoomIds.includes(id) ? [...others, id] : others })
  }
  return { hiddenRoomIds, toggledRoomIds, toggleRoom }
}
