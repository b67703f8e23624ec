/*
 * Subscribes to one folder, reading back only its id and subscribed.
 */
import { gql } from '~/graphql/gql/gql'

export const SUBSCRIBE_TO_FOLDER = gql<'SubscribeToFolder'>`
  mutation SubscribeToFolder($folderId: Int!) {
    subscribeToFolder(folderId: $folderId) {
      id
      subscribed
    }
  }
`
