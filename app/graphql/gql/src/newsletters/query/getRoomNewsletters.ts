import { gql } from '~/graphql/gql/gql'
import { NEWSLETTER_DETAILS_FIELDS } from '../fragments/newsletterDetailsFields'

export const GET_ROOM_NEWSLETTERS = gql<'GetRoomNewsletters'>`
  query GetRoomNewsletters($roomId: Int!) {
    getRoomNewsletters(roomId: $roomId) {
      ...newsletterDetailsFields
    }
  }
  ${NEWSLETTER_DETAILS_FIELDS}
`
