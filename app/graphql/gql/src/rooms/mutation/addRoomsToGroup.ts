/*
 * Links several rooms to one group, the converse of ADD_ROOM_TO_GROUPS.
 */
import { gql } from '~/graphql/gql/gql'

export const ADD_ROOMS_TO_GROUP = gql<'AddRoomsToGroup'>`
  mutation AddRoomsToGroup($input: GroupRoomsInput!) {
    addRoomsToGroup(input: $input)
  }
`
