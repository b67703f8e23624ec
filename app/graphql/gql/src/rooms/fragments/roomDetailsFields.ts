import { gql } from '~/graphql/gql/gql'
import { ROOM_FIELDS } from './roomFields'

/** With all members: for chats, which have few. */
export const ROOM_DETAILS_FIELDS = gql<'roomDetailsFields'>`
  fragment roomDetailsFields on Room {
    ...roomFields
    members {
      id
      displayName
      alias
      avatarSrc
      isRoomAdmin
    }
  }
  ${ROOM_FIELDS}
`
