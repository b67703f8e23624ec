import { gql } from '~/graphql/gql/gql'
import { GROUP_FIELDS } from '~/graphql/gql/src/groups/fragments/groupFieldsFragment'

export const GET_GROUPS_BY_ROOM_ID = gql<'GetGroupsByRoomId'>`
  query GetGroupsByRoomId($input: GroupsByRoomInput!) {
    getGroupsByRoomId(input: $input) {
      groups {
        ...groupFields
      }
      cursor {
        page
        hasMore
        lastId
      }
    }
  }
  ${GROUP_FIELDS}
`
