import { useHistory } from 'kits/router/AppRouter'
import { isWithinRoom } from '~/_views/RoomEditor/isWithinRoom'
import { routes } from '~/navigation/routes'

/** Leads home from a room that is no longer the member's, unless they have gone elsewhere meanwhile. */
export function useLeaveForHome(roomId: string) {
  const history = useHistory()
  return () => {
    if (isWithinRoom(roomId, history.location.pathname)) history.push(routes.home)
  }
}
