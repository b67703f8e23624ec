import { generatePath } from 'react-router'
import { routes } from '~/navigation/routes'

/** Where a member opens that stands in a list at the given path: beside that list where it has a place for them. */
export function getMemberPath(pathname: string, id: number, roomId?: number | string) {
  const userId = String(id)
  const isChat = pathname.includes('/chat')
  if (!isChat && roomId && pathname.startsWith('/rooms'))
    return generatePath(routes.roomMember, { roomId: String(roomId), userId })
  if (!isChat && pathname.startsWith(routes.search)) return generatePath(routes.searchMember, { userId })
  return generatePath(routes.profile, { userId })
}
