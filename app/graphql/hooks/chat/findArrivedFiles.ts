import type { ApolloClient } from '@apollo/client'
import { untilAnswered } from '~/graphql/polyfill/untilAnswered'
import type { ChatUpload } from './chatUploads'
import { readBackTo } from './messages'
import { readChatPage } from './readChatPage'

/**
 * Asks a chat for these files as soon as the server can be asked, and resolves with the `uuid` of each message read. Others
 * write there meanwhile: it reads back to where the files would stand.
 */
export async function findArrivedFiles(client: ApolloClient, roomId: number, files: readonly ChatUpload[]) {
  const sentAfter = Math.min(...files.map((file) => file.sentAfter))
  const found = new Set<string | null>()
  const pages = readBackTo(sentAfter, (cursor) => untilAnswered(() => readChatPage(client, roomId, cursor)))
  for await (const messages of pages) {
    for (const { uuid } of messages) found.add(uuid)
    if (files.every(({ uuid }) => found.has(uuid))) break
  }
  return found
}
