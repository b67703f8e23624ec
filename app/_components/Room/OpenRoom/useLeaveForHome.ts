import { useHistory } from 'kits/router/AppRouter'
import { routes } from '~/navigation/routes'
import { isWithinRoom } from './isWithinRoom'

/** Leads home from a room that is no longer the member's, unless they have gone elsewhere meanwhile. */
export function useLeaveForHome(roomId: number | string) {
  const history = useHistory()
  return () => {
    if (isWithinRoom(roomId, history.location.pathname)) history.push(routes.home)
  }
}
