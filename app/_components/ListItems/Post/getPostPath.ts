/*
 * Picks the route of a post by the list's address. The checks run from top to bottom and the first
 * match wins, so their order matters where an address fits several.
 */
import { generatePath } from 'react-router'
import { routes } from '~/navigation/routes'

interface Place {
  pathname: string
  /** With its leading question mark. */
  search: string
}

/** Where a post opens that stands in a list at the given place: beside that list. */
export function getPostPath(
  { pathname, search }: Place,
  { roomId, altPostId }: { roomId?: string; altPostId?: string },
  id: number,
) {
  const postId = String(id)
  // A match by prefix, so a list with a post already open beside it counts as the same place.
  const isIn = (path: string) => pathname.startsWith(path)
  // The short home address is compared in full: as a prefix, "/" would match every path.
  if (pathname === routes.home || isIn(routes.explicitHome)) return generatePath(routes.homePost, { postId }) + search
  if (isIn(routes.privatePosts)) return generatePath(routes.privatePost, { postId }) + search
  if (isIn(routes.bookmarks)) return generatePath(routes.bookmarkPost, { postId }) + search
  if (isIn(routes.featuredPosts)) return generatePath(routes.featurePost, { postId }) + search
  if (isIn(routes.search)) return generatePath(routes.searchPost, { postId }) + search
  // Has to come before the plain check for a room, which would match as well and lead out of the
  // archive.
  if (roomId && pathname.includes('/archived')) return generatePath(routes.roomArchivedPost, { roomId, postId })
  // Wins over a room if both are given.
  if (altPostId) return generatePath(routes.prerequisitesPost, { altPostId, postId })
  if (roomId) return generatePath(routes.roomPost, { roomId, postId }) + search
  if (isIn(routes.scheduled)) return generatePath(routes.scheduledPost, { postId })
  // What no check has caught opens on its own address and keeps the query.
  return generatePath(routes.post, { postId }) + search
}
