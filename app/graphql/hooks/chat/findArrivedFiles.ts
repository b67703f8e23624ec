import type { ApolloClient } from '@apollo/client'
import { isPhrase } from 'kits/settings-theme/failureText'
import { errorsOf } from '~/graphql/client/errorsOf'
import { inDoubt } from '~/graphql/client/failurePhrase'
import { untilAnswered } from '~/graphql/polyfill/untilAnswered'
import type { ChatUpload } from './chatUploads'
import { type MessageList, readBackTo } from './messages'
import { readChatPage } from './readChatPage'

/** Who is kept from asking, as by a proxy, hears nothing of the chat. */
const readPage = (client: ApolloClient, roomId: number, cursor: MessageList['cursor']) =>
  untilAnswered(() => readChatPage(client, roomId, cursor)).catch((failure) => {
    throw isPhrase(failure) || errorsOf(failure).length ? failure : inDoubt
  })

/**
 * Asks a chat for these files as soon as the server can be asked, and resolves with the `uuid` of each message read. Others
 * write there meanwhile: it reads back to where the files would stand. It rejects where the server refuses, and `inDoubt`
 * where nobody knows whether they have arrived.
 */
export async function findArrivedFiles(client: ApolloClient, roomId: number, files: readonly ChatUpload[]) {
  const sentAfter = Math.min(...files.map((file) => file.sentAfter))
  const found = new Set<string | null>()
  const pages = readBackTo(sentAfter, (cursor) => readPage(client, roomId, cursor))
  for await (const messages of pages) {
    for (const { uuid } of messages) found.add(uuid)
    if (files.every(({ uuid }) => found.has(uuid))) break
  }
  return found
}
