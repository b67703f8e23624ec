import { generatePath } from 'react-router'
import { routes } from '~/navigation/routes'

interface Place {
  pathname: string
  /** With its leading question mark. */
  search: string
}

/** Where a member opens that stands in a list at the given place: beside that list where it has room for them. */
export function getMemberPath({ pathname, search }: Place, id: number, roomId?: number | string) {
  const userId = String(id)
  const isChat = pathname.includes('/chat')
  if (!isChat && roomId && pathname.startsWith('/rooms'))
    return generatePath(routes.roomMember, { roomId: String(roomId), userId })
  if (!isChat && pathname.startsWith(routes.search)) return generatePath(routes.searchMember, { userId }) + search
  return generatePath(routes.profile, { userId })
}
