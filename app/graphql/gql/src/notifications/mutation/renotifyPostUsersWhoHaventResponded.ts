import { gql } from '~/graphql/gql/gql'

export const RENOTIFY_POST_USERS_WHO_HAVENT_RESPONDED = gql<'RenotifyPostUsersWhoHaventResponded'>`
  mutation RenotifyPostUsersWhoHaventResponded($postId: Int!) {
    renotifyPostUsersWhoHaventResponded(postId: $postId)
  }
`
