import type { ChatRoom } from './createChatRoom'
import type { ChatMessage } from './messages'

/** The own messages of each chat that may not have arrived. One that fails again counts as another. */
export type FailedMessages = Record<number, readonly string[]>

const nameTries = (messages: readonly ChatMessage[]) => messages.map(({ uuid, timestamp }) => `${uuid} ${timestamp}`)

/** `left` are the outboxes of an earlier page: what was on its way there may have ended with it. */
export function findFailed(
  chats: ReadonlyMap<number, ChatRoom>,
  left: ReadonlyMap<number, readonly ChatMessage[]>,
): FailedMessages {
  const failed = [...left].map(([roomId, outbox]) => [roomId, nameTries(outbox)] as const)
  for (const [roomId, { store }] of chats) {
    const { isClosed, outbox } = store.get()
    if (!isClosed) failed.push([roomId, nameTries(outbox.filter(({ unsent }) => unsent))])
  }
  return Object.fromEntries(failed.filter(([, tries]) => tries.length))
}
