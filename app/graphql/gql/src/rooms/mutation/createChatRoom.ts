/*
 * Creates a chat room and returns just its id and name.
 */
import { gql } from '~/graphql/gql/gql'

export const CREATE_CHAT_ROOM = gql<'CreateChatRoom'>`
  mutation CreateChatRoom($input: CreateChatRoomInput!) {
    createChatRoom(input: $input) {
      id
      name
    }
  }
`
