import { gql } from '~/graphql/gql/gql'
import { ROOM_DETAILS_FIELDS } from '~/graphql/gql/src/rooms/fragments/roomDetailsFields'

export const SET_SVG_ROOM_ICON = gql<'SetSvgRoomIcon'>`
  mutation SetSvgRoomIcon($roomId: Int!, $svgIcon: SvgIconInput!) {
    setSvgRoomIcon(roomId: $roomId, svgIcon: $svgIcon) {
      ...roomDetailsFields
    }
  }
  ${ROOM_DETAILS_FIELDS}
`
