/*
 * Gives a room an SVG icon; both arguments are required, so clearing one goes through
 * RESET_ROOM_ICON instead.
 */
import { gql } from '~/graphql/gql/gql'
import { ROOM_FIELDS } from '~/graphql/gql/src/rooms/fragments/roomFields'

export const SET_SVG_ROOM_ICON = gql<'SetSvgRoomIcon'>`
  mutation SetSvgRoomIcon($roomId: Int!, $svgIcon: SvgIconInput!) {
    setSvgRoomIcon(roomId: $roomId, svgIcon: $svgIcon) {
      ...roomFields
    }
  }
  ${ROOM_FIELDS}
`
