import { gql } from '~/graphql/gql/gql'
import { ROOM_DETAILS_FIELDS } from '~/graphql/gql/src/rooms/fragments/roomDetailsFields'

export const DELETE_FOLDER = gql<'DeleteFolder'>`
  mutation DeleteFolder($input: DeleteFolderInput!) {
    deleteFolder(input: $input) {
      ...roomDetailsFields
    }
  }
  ${ROOM_DETAILS_FIELDS}
`
