import { gql } from '~/graphql/gql/gql'

export const GET_COUNT_FOR_ROOM = gql<'GetCountForRoom'>`
  query GetCountForRoom($action: String!, $roomId: Int!) {
    getCountForRoom(action: $action, roomId: $roomId)
  }
`
