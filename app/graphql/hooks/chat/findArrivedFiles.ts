import type { ApolloClient } from '@apollo/client'
import { pick } from 'es-toolkit'
import { createRefusal } from '~/graphql/client/failurePhrase'
import { GET_CHAT_MESSAGES, newestMessages } from '~/graphql/gql/src/chat/query/getChatMessages'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { untilAnswered } from '~/graphql/polyfill/untilAnswered'
import type { ChatUpload } from './chatUploads'
import type { MessageList } from './messages'

/**
 * Asks a chat for these files as soon as the server can be asked, and resolves with the `uuid` of each message read. Others
 * write there meanwhile: it reads back to where the files would stand.
 */
export async function findArrivedFiles(client: ApolloClient, roomId: number, files: readonly ChatUpload[]) {
  const sentAfter = Math.min(...files.map((file) => file.sentAfter))
  const found = new Set<string | null>()
  for (let cursor: MessageList['cursor']; ; ) {
    const variables = { ...newestMessages(roomId), ...(cursor && { cursor: pick(cursor, ['page', 'lastId']) }) }
    const read = () => readAnew(client, { query: GET_CHAT_MESSAGES, variables, fetchPolicy: 'no-cache' })
    const page = (await untilAnswered(read)).data?.getChatMessages
    if (!page) throw createRefusal()
    const messages = page.messages ?? []
    for (const { uuid } of messages) found.add(uuid)
    const [oldest] = messages
    const isPast = !oldest || (oldest.timestamp ?? sentAfter) < sentAfter
    if (isPast || !page.cursor?.hasMore || files.every(({ uuid }) => found.has(uuid))) return found
    cursor = page.cursor
  }
}
