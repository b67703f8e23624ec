import { useApolloClient } from '@apollo/client/react'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useCallback } from 'react'
import { RESET_ROOM_ICON } from '~/graphql/gql/src/rooms/mutation/resetRoomIcon'
import { useChange } from '~/graphql/polyfill/useChange'
import { changeRoomInMenu } from '../cacheUpdates/changeRoomInMenu'

/** Gives a room the tenant's own icon. */
export function useResetRoomIcon({ roomId }: { roomId: number | string }) {
  const { cache } = useApolloClient()
  const { app_icon_url: iconUrl } = useAppSettings()
  const [reset, state] = useChange(RESET_ROOM_ICON)
  const resetRoomIcon = useCallback(async () => {
    const id = Number(roomId)
    const room = await reset({ roomId: id })
    changeRoomInMenu({ cache, roomId: id, icon: { svgIcon: null, iconUrl } })
    return room
  }, [cache, reset, roomId, iconUrl])
  return { resetRoomIcon, ...state }
}
