import type { ApolloClient } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { getSessionHeaders } from 'kits/session-native/sessionHeaders'
import { GET_CHAT_MESSAGES, MESSAGE_PAGE_SIZE } from '~/graphql/gql/src/chat/query/getChatMessages'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { type ChatRoom, createChatRoom } from './createChatRoom'

type Chats = Map<number, ChatRoom>
const held = new WeakMap<ApolloClient, { session: string | undefined; chats: Chats }>()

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

/** What has been opened during this session, by the room. The browser asks before the page takes unsent words along. */
function getChats(client: ApolloClient): Chats {
  const session = getSessionHeaders()['x-vexlo-session-key']
  const last = held.get(client)
  if (last?.session === session && last) return last.chats
  if (!last)
    window.addEventListener('beforeunload', (event) => {
      if ([...getChats(client).values()].some((room) => room.hasUnsentWords())) event.preventDefault()
    })
  const chats: Chats = new Map()
  held.set(client, { session, chats })
  return chats
}

/** The same record for all who ask during a session: what couldn't be sent is there again when the member comes back. */
export function useChatRoom(roomId: number): ChatRoom {
  const client = useApolloClient()
  const chats = getChats(client)
  const room = chats.get(roomId) ?? createRoom(client, roomId)
  chats.set(roomId, room)
  return room
}
