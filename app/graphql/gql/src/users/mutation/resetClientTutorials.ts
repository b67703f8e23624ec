/*
 * Resets a user's tutorials and reads back both kinds, `tutorials` and the typed
 * `redesignTutorials` entries.
 */
import { gql } from '~/graphql/gql/gql'

export const RESET_CLIENT_TUTORIALS = gql<'ResetClientTutorials'>`
  mutation ResetClientTutorials($userId: Int!) {
    resetClientTutorials(userId: $userId) {
      id
      tutorials
      redesignTutorials {
        type
        value
      }
    }
  }
`
