/*
 * Stores a designed icon for a room and then puts it into the menu. The plain function serves
 * callers that already hold a client; the hook adds the state.
 */
import type { ApolloClient } from '@apollo/client'
import type { SvgIconRecord } from 'kits/icons/iconIndex'
import { SET_SVG_ROOM_ICON } from '~/graphql/gql/src/rooms/mutation/setSvgRoomIcon'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { changeRoomInMenu } from '../cacheUpdates/changeRoomInMenu'

interface DesignedIcon {
  roomId: number | string
  svgIcon: SvgIconRecord & { __typename?: string }
}

export async function setSvgRoomIcon(client: ApolloClient, { roomId, svgIcon }: DesignedIcon) {
  const id = Number(roomId)
  // An icon from the cache carries `__typename`, which a GraphQL input type would refuse as an
  // unknown field.
  const { __typename, ...icon } = svgIcon
  const room = await sendChange(client, SET_SVG_ROOM_ICON, { roomId: id, svgIcon: icon })
  changeRoomInMenu({ cache: client.cache, roomId: id, icon: { svgIcon } })
  return room
}

export function useSetSvgRoomIcon() {
  const [set, state] = useChange(setSvgRoomIcon)
  return { setSvgRoomIcon: set, ...state }
}
