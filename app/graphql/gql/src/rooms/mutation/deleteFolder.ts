/*
 * Deletes a folder but answers with its room, whose folders list gives the remaining state.
 */
import { gql } from '~/graphql/gql/gql'
import { ROOM_FIELDS } from '~/graphql/gql/src/rooms/fragments/roomFields'

export const DELETE_FOLDER = gql<'DeleteFolder'>`
  mutation DeleteFolder($input: DeleteFolderInput!) {
    deleteFolder(input: $input) {
      ...roomFields
    }
  }
  ${ROOM_FIELDS}
`
