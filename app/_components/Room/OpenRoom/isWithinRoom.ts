import { matchPatterns } from 'kits/router/Switch'
import { routes } from '~/navigation/routes'

/** Whether an address shows a post of a room, beside its list. */
export const showsPostOfRoom = (pathname: string) =>
  !!matchPatterns([routes.roomPost, routes.roomArchivedPost], false, pathname)

/** Whether an address shows the room's own screen. */
export const isWithinRoom = (roomId: number | string, pathname: string) =>
  matchPatterns(routes.room, false, pathname)?.roomId === `${roomId}`
