/*
 * Stores an uploaded picture and sets its address as the icon or banner of a room. The checks run
 * from session to ownership to the file, so nothing is stored for a request that is refused. The
 * menu is told last, when the room already has its new picture.
 */
import type { TenantContext } from '../context.ts'
import { json } from '../http.ts'
import { mayChangeRoom, tellMenu } from '../resolvers/rooms/roomAccess.ts'
import { storeUpload } from './files.ts'
import type { Route } from './routes.ts'

/** The icon or the banner of a room; rooms were once called loops. */
export const roomPictures = (tenant: TenantContext): Route[] => [
  {
    method: 'POST',
    path: /^\/loops\/\d+\.json$/,
    async answer({ res, url, body, userId }) {
      const { data } = tenant
      const room = data.rooms.find(({ id }) => url.pathname === `/loops/${id}.json`)
      // The name of the field tells which picture is meant; if both come, the icon wins.
      const file: File | undefined = body.loop_icon ?? body.loop_bg_file
      if (!userId) return json(res, { error: 'Not signed in' }, 401)
      if (!room || !mayChangeRoom(data, room, userId))
        return json(res, { error: 'Only owners of a room can change it' }, 403)
      if (!file?.name) return json(res, { error: 'The form lacks the picture' }, 400)
      const address = await storeUpload(data, file)
      // The SVG icon is cleared along with this, so that the room does not keep two icons.
      if (body.loop_icon) Object.assign(room, { iconUrl: address, svgIcon: null })
      else room.bannerIconUrl = address
      tellMenu(tenant)
      json(res, body.loop_icon ? { roomIcon: address } : { roomBanner: address })
    },
  },
]
