import { useApolloClient } from '@apollo/client/react'
import type { SvgIconRecord } from 'kits/icons/iconIndex'
import { useCallback } from 'react'
import { SET_SVG_ROOM_ICON } from '~/graphql/gql/src/rooms/mutation/setSvgRoomIcon'
import { useChange } from '~/graphql/polyfill/useChange'
import { changeRoomInMenu } from '../cacheUpdates/changeRoomInMenu'

interface DesignedIcon {
  roomId: number | string
  svgIcon: SvgIconRecord & { __typename?: string }
}

export function useSetSvgRoomIcon() {
  const { cache } = useApolloClient()
  const [set, state] = useChange(SET_SVG_ROOM_ICON)
  const setSvgRoomIcon = useCallback(
    async ({ roomId, svgIcon }: DesignedIcon) => {
      const id = Number(roomId)
      const { __typename, ...icon } = svgIcon
      const room = await set({ roomId: id, svgIcon: icon })
      changeRoomInMenu({ cache, roomId: id, icon: { svgIcon } })
      return room
    },
    [cache, set],
  )
  return { setSvgRoomIcon, ...state }
}
