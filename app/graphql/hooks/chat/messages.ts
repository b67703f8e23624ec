import { isEqual } from 'es-toolkit/predicate'
import type { chatMessageDetailsFieldsFragment, GetChatMessagesQuery } from '~/graphql/gql/generated'

export type ChatMessage = chatMessageDetailsFieldsFragment
export type MessageChange = Partial<ChatMessage> & { id: number }

/** What the server has said of a chat: its messages from one on, and how to get those before them. */
export interface MessageList {
  /** As they have come: the last is what is new. Whoever shows them takes them `inOrder`. */
  messages: readonly ChatMessage[]
  cursor?: NonNullable<GetChatMessagesQuery['getChatMessages']>['cursor']
}

/** By their time, and within one second by their id. Ids alone tell nothing: they needn't grow with time. */
export const inOrder = (messages: readonly ChatMessage[]) =>
  messages.toSorted((one, other) => (one.timestamp ?? 0) - (other.timestamp ?? 0) || one.id - other.id)

const isSame = (one: ChatMessage, { id, uuid }: ChatMessage) => one.id === id || (!!uuid && one.uuid === uuid)

/** Each message is held once, whether its answer or the news of it comes first. */
export function addMessage(messages: readonly ChatMessage[], message: ChatMessage) {
  const place = messages.findLastIndex((held) => isSame(held, message))
  if (place >= 0) return messages.with(place, message)
  return [...messages, message]
}

export function changeMessage(messages: readonly ChatMessage[], change: MessageChange) {
  const place = messages.findLastIndex(({ id }) => id === change.id)
  return place < 0 ? messages : messages.with(place, { ...messages[place]!, ...change })
}

/**
 * The newest page, and before it what had been read further back; nothing of that where messages would be missing. Messages
 * that are as before keep their records, and aren't drawn anew.
 */
export function takeNewestPage(held: MessageList, page: MessageList): MessageList {
  const known = new Map(held.messages.map((message) => [message.id, message]))
  const newest = page.messages.map((message) => {
    const before = known.get(message.id)
    return isEqual(before, message) ? before! : message
  })
  // by its oldest message: later ones may have come as news, after others that were missed
  const [oldest] = newest
  if (!oldest || !known.has(oldest.id) || !held.cursor || !page.cursor?.hasMore) return { ...page, messages: newest }
  for (const { id } of newest) known.delete(id)
  // within one second nobody knows which of them the server has before its page
  const older = [...known.values()].filter(({ timestamp }) => (timestamp ?? 0) <= (oldest.timestamp ?? 0))
  return { cursor: held.cursor, messages: [...older, ...newest] }
}

/** Puts an older page before the rest, unless the list has begun anew since it was asked for: that would leave a hole. */
export function takeOlderPage(held: MessageList, page: MessageList, oldest: ChatMessage | undefined): MessageList {
  if (held.messages[0]?.id !== oldest?.id) return held
  const known = new Set(held.messages.map(({ id }) => id))
  return { cursor: page.cursor, messages: [...page.messages.filter(({ id }) => !known.has(id)), ...held.messages] }
}

/** Reads a chat back from its newest page to where messages of this time stand, in s: for who looks for one. */
export async function* readBackTo(time: number, readPage: (cursor: MessageList['cursor']) => Promise<MessageList>) {
  for (let cursor: MessageList['cursor']; ; ) {
    const page = await readPage(cursor)
    yield page.messages
    const [oldest] = page.messages
    if (!oldest || (oldest.timestamp ?? time) < time || !page.cursor?.hasMore) return
    cursor = page.cursor
  }
}
