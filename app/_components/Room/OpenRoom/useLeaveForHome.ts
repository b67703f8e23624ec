import { useHistory } from 'kits/router/AppRouter'
import { asksBefore } from 'kits/router/LeaveGate'
import { routes } from '~/navigation/routes'
import { isWithinRoom, showsPostOfRoom } from './isWithinRoom'

/**
 * Leads home from a room that is no longer the member's, and returns whether it does: they may have gone elsewhere meanwhile,
 * on to one of its posts, or have something unsaved there.
 */
export function useLeaveForHome(roomId: number | string) {
  const history = useHistory()
  return () => {
    const { location } = history
    const isThere = isWithinRoom(roomId, location.pathname) && !showsPostOfRoom(location.pathname)
    const isLeaving = isThere && !asksBefore({ ...location, pathname: routes.home })
    if (isLeaving) history.push(routes.home)
    return isLeaving
  }
}
