import type { ApolloClient } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { getSessionHeaders } from 'kits/session-native/sessionHeaders'
import { GET_CHAT_MESSAGES, MESSAGE_PAGE_SIZE } from '~/graphql/gql/src/chat/query/getChatMessages'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { type ChatRoom, createChatRoom } from './createChatRoom'

interface Chats {
  session: string | undefined
  rooms: Map<number, ChatRoom>
}
const chats = new WeakMap<ApolloClient, Chats>()

function createRoom(client: ApolloClient, roomId: number) {
  return createChatRoom(async (last) => {
    const cursor = last && { page: last.page, lastId: last.lastId }
    const variables = { roomId, pageSize: MESSAGE_PAGE_SIZE, ...(cursor && { cursor }) }
    const { data } = await readAnew(client, { query: GET_CHAT_MESSAGES, variables })
    const page = data?.getChatMessages
    if (!page) throw new Error('The server has sent no messages')
    return { messages: page.messages ?? [], cursor: page.cursor }
  })
}

/** The same record for all who ask during a session: what couldn't be sent is there again when the member comes back. */
export function useChatRoom(roomId: number): ChatRoom {
  const client = useApolloClient()
  const session = getSessionHeaders()['x-vexlo-session-key']
  let held = chats.get(client)
  if (held?.session !== session || !held) {
    held = { session, rooms: new Map() }
    chats.set(client, held)
  }
  const room = held.rooms.get(roomId) ?? createRoom(client, roomId)
  held.rooms.set(roomId, room)
  return room
}
