import type { ApolloClient } from '@apollo/client'
import { pick } from 'es-toolkit'
import { createRefusal } from '~/graphql/client/failurePhrase'
import { GET_CHAT_MESSAGES, newestMessages } from '~/graphql/gql/src/chat/query/getChatMessages'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { untilAnswered } from '~/graphql/polyfill/untilAnswered'
import type { ChatUpload } from './chatUploads'
import { type MessageList, readBackTo } from './messages'

/**
 * Asks a chat for these files as soon as the server can be asked, and resolves with the `uuid` of each message read. Others
 * write there meanwhile: it reads back to where the files would stand.
 */
export async function findArrivedFiles(client: ApolloClient, roomId: number, files: readonly ChatUpload[]) {
  const sentAfter = Math.min(...files.map((file) => file.sentAfter))
  const readPage = async (cursor: MessageList['cursor']) => {
    const variables = { ...newestMessages(roomId), ...(cursor && { cursor: pick(cursor, ['page', 'lastId']) }) }
    const read = () => readAnew(client, { query: GET_CHAT_MESSAGES, variables, fetchPolicy: 'no-cache' })
    const page = (await untilAnswered(read)).data?.getChatMessages
    if (!page) throw createRefusal()
    return { messages: page.messages ?? [], cursor: page.cursor }
  }
  const found = new Set<string | null>()
  for await (const messages of readBackTo(sentAfter, readPage)) {
    for (const { uuid } of messages) found.add(uuid)
    if (files.every(({ uuid }) => found.has(uuid))) break
  }
  return found
}
