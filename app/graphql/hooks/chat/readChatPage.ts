import type { ApolloClient } from '@apollo/client'
import { pick } from 'es-toolkit'
import { PhraseError } from '~/_translate/PhraseError'
import { GET_CHAT_MESSAGES, newestMessages } from '~/graphql/gql/src/chat/query/getChatMessages'
import { readAnew } from '~/graphql/polyfill/readAnew'
import type { MessageList } from './messages'

/** The newest page of a chat, or the one that a cursor leads to. The cache would take longer over it than the screen does. */
export async function readChatPage(client: ApolloClient, roomId: number, cursor: MessageList['cursor']) {
  const variables = { ...newestMessages(roomId), ...(cursor && { cursor: pick(cursor, ['page', 'lastId']) }) }
  const { data } = await readAnew(client, { query: GET_CHAT_MESSAGES, variables, fetchPolicy: 'no-cache' })
  const page = data?.getChatMessages
  if (!page) throw new PhraseError('messages_not_loaded', 'Error Loading Chat messages')
  return { messages: page.messages ?? [], cursor: page.cursor }
}
