import { gql } from '~/graphql/gql/gql'

export const RENOTIFY_VIEWER_INPUT_USERS = gql<'RenotifyViewerInputUsers'>`
  mutation RenotifyViewerInputUsers($postId: Int!, $viewerInputValue: String!) {
    renotifyViewerInputUsers(postId: $postId, viewerInputValue: $viewerInputValue)
  }
`
