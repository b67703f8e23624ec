import { useHistory } from 'kits/router/AppRouter'
import { useCallback } from 'react'
import type { ListedRoom } from './RoomItem'

/** Opens a room of a list. The function stays the same. */
export function useOpenRoom() {
  const history = useHistory()
  return useCallback(({ id }: ListedRoom) => history.push(`/rooms/${id}`), [history])
}
