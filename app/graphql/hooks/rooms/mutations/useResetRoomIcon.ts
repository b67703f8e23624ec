/*
 * Resets a room's icon on the server and then puts the icon from the app settings into the menu.
 */
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { RESET_ROOM_ICON } from '~/graphql/gql/src/rooms/mutation/resetRoomIcon'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { changeRoomInMenu } from '../cacheUpdates/changeRoomInMenu'

/** Gives a room the tenant's own icon. */
export function useResetRoomIcon({ roomId }: { roomId: number | string }) {
  const { app_icon_url: iconUrl } = useAppSettings()
  const [resetRoomIcon, state] = useChange(async (client) => {
    const id = Number(roomId)
    const room = await sendChange(client, RESET_ROOM_ICON, { roomId: id })
    // Comes after the answer, so a refusal leaves the menu alone. The null replaces an SVG icon
    // the room may have had.
    changeRoomInMenu({ cache: client.cache, roomId: id, icon: { svgIcon: null, iconUrl } })
    return room
  })
  return { resetRoomIcon, ...state }
}
