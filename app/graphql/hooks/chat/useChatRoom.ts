import type { ApolloClient } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { PhraseError } from '~/_translate/PhraseError'
import { GET_CHAT_MESSAGES, newestMessages } from '~/graphql/gql/src/chat/query/getChatMessages'
import { tellOfFilms } from '~/graphql/hooks/attachments/query/useVideoProperties'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { type ChatRoom, createChatRoom } from './createChatRoom'
import { holdChat, takeLeftWords } from './heldChats'

const createRoom = (getClient: () => ApolloClient, roomId: number) =>
  createChatRoom(async (last) => {
    const client = getClient()
    const cursor = last && { page: last.page, lastId: last.lastId }
    const variables = { ...newestMessages(roomId), ...(cursor && { cursor }) }
    // held here alone: the cache would take longer over a page than the screen does
    const { data } = await readAnew(client, { query: GET_CHAT_MESSAGES, variables, fetchPolicy: 'no-cache' })
    const page = data?.getChatMessages
    if (!page) throw new PhraseError('messages_not_loaded', 'Error Loading Chat messages')
    const messages = page.messages ?? []
    tellOfFilms(
      client.cache,
      messages.flatMap(({ attachments }) => attachments ?? []),
    )
    return { messages, cursor: page.cursor }
  }, takeLeftWords(roomId))

/** What is known of a chat; the same record for all who ask during a session. */
export function useChatRoom(roomId: number): ChatRoom {
  const client = useApolloClient()
  return holdChat(client, roomId, (getClient) => createRoom(getClient, roomId))
}
