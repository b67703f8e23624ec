/*
 * Reverses SUBSCRIBE_TO_FOLDER and returns the same two fields for the folder.
 */
import { gql } from '~/graphql/gql/gql'

export const UNSUBSCRIBE_FROM_FOLDER = gql<'UnsubscribeFromFolder'>`
  mutation UnsubscribeFromFolder($folderId: Int!) {
    unsubscribeFromFolder(folderId: $folderId) {
      id
      subscribed
    }
  }
`
