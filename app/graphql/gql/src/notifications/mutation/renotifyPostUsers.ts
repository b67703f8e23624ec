import { gql } from '~/graphql/gql/gql'

export const RENOTIFY_POST_USERS = gql<'RenotifyPostUsers'>`
  mutation RenotifyPostUsers($postId: Int!, $commentId: Int) {
    renotifyPostUsers(postId: $postId, commentId: $commentId)
  }
`
