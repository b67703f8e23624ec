/*
 * Unlinks a room from a group and answers with the group, hence the group fragment rather than a
 * room one.
 */
import { gql } from '~/graphql/gql/gql'
import { GROUP_FIELDS } from '~/graphql/gql/src/groups/fragments/groupFieldsFragment'

export const REMOVE_ROOM_FROM_GROUP = gql<'RemoveRoomFromGroup'>`
  mutation RemoveRoomFromGroup($input: RoomGroupInput!) {
    removeRoomFromGroup(input: $input) {
      ...groupFields
    }
  }
  ${GROUP_FIELDS}
`
