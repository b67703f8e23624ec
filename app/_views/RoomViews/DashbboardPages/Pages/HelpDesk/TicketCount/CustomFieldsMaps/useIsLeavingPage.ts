import { matchPatterns } from 'kits/router/Switch'
import type { Location } from 'react-router'
import { isWithinRoom } from '~/_components/Room/OpenRoom/isWithinRoom'
import { parseQuery } from '~/_helpers/location/parseQuery'
import { useQueryParams } from '~/_helpers/location/useQueryParams'
import { useHelpDeskContext } from '~/_views/RoomViews/DashbboardPages/Pages/HelpDesk/Context/HelpDeskContext'
import { routes } from '~/navigation/routes'

/** What takes the place of a room's page. */
const details = [routes.roomPost, routes.roomArchivedPost, routes.roomMember]

/** Tells of an address whether it takes the help desk away: it stays beside the list that a count leads to. */
export function useIsLeavingPage() {
  const { roomId } = useHelpDeskContext()
  const { page: shown } = useQueryParams()
  return (next?: Location) => {
    if (!next || !isWithinRoom(roomId, next.pathname) || matchPatterns(details, false, next.pathname)) return true
    const { page } = parseQuery(next.search)
    return page !== 'helpdesk' && page !== shown
  }
}
