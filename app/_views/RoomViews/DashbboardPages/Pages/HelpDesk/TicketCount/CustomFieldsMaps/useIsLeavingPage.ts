import { matchPatterns } from 'kits/router/Switch'
import type { Location } from 'react-router'
import { choosePage } from '~/_components/Room/OpenRoom/describeRoom'
import { isWithinRoom } from '~/_components/Room/OpenRoom/isWithinRoom'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { parseQuery } from '~/_helpers/location/parseQuery'
import { routes } from '~/navigation/routes'

/** What takes the place of a room's page. */
const details = [routes.roomPost, routes.roomArchivedPost, routes.roomMember]

/** Tells of an address whether it takes the help desk away: it stays beside the list that a count leads to. */
export function useIsLeavingPage() {
  const room = useRoomPostListContext()
  return (next?: Location) =>
    !next ||
    !isWithinRoom(room.roomId, next.pathname) ||
    !!matchPatterns(details, false, next.pathname) ||
    choosePage(room, parseQuery(next.search).page) !== room.dashboardPage
}
