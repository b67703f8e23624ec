/*
 * Like POST_PUBLISHED_IN_HOMEFEED but limited to one room; events carry ids, not content.
 */
import { gql } from '~/graphql/gql/gql'

export const POST_PUBLISHED_IN_ROOM = gql<'PostPublishedInRoom'>`
  subscription PostPublishedInRoom($appId: Int!, $roomId: Int!) {
    postPublishedInRoom(appId: $appId, roomId: $roomId) {
      id
      appId
      roomId
    }
  }
`
