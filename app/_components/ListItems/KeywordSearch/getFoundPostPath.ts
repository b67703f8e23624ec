import { generatePath } from 'react-router'
import { routes } from '~/navigation/routes'

/** Where a found post opens: in its room, or among the private posts, which have none. */
export function getFoundPostPath({ id, room }: { id: number; room?: { id: number } | null }) {
  const postId = String(id)
  return room
    ? generatePath(routes.roomPost, { roomId: String(room.id), postId })
    : generatePath(routes.privatePost, { postId })
}
