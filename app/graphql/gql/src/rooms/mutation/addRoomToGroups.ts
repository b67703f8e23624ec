/*
 * Links one room to several groups; the answer is a bare value.
 */
import { gql } from '~/graphql/gql/gql'

export const ADD_ROOM_TO_GROUPS = gql<'AddRoomToGroups'>`
  mutation AddRoomToGroups($input: GroupsRoomInput!) {
    addRoomToGroups(input: $input)
  }
`
