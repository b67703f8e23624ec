/*
 * Announces home feed posts by ids alone; showing one takes another query.
 */
import { gql } from '~/graphql/gql/gql'

export const POST_PUBLISHED_IN_HOMEFEED = gql<'PostPublishedInHomefeed'>`
  subscription PostPublishedInHomefeed($appId: Int!) {
    postPublishedInHomefeed(appId: $appId) {
      id
      appId
      roomId
    }
  }
`
