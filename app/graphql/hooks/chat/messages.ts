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

/** A page that is read again: messages that are as before keep their records, and aren't drawn anew. */
function keepRecords(held: readonly ChatMessage[], page: readonly ChatMessage[]) {
  const known = new Map(held.map((message) => [message.id, message]))
  return page.map((message) => {
    const before = known.get(message.id)
    return isEqual(before, message) ? before! : message
  })
}

/** What the server has before a page; within one second nobody knows. What else is missing in the page is gone. */
function findOlder(held: readonly ChatMessage[], { messages, cursor }: MessageList) {
  const [oldest] = messages
  if (!oldest || !cursor?.hasMore) return []
  const ids = new Set(messages.map(({ id }) => id))
  return held.filter(({ id, timestamp }) => !ids.has(id) && (timestamp ?? 0) <= (oldest.timestamp ?? 0))
}

/** The newest page, and before it what had been read further back; nothing of that where messages would be missing. */
export function takeNewestPage(held: MessageList, page: MessageList): MessageList {
  const newest = keepRecords(held.messages, page.messages)
  // by its oldest message: later ones may have come as news, after others that were missed
  const joins = held.messages.some(({ id }) => id === newest[0]?.id)
  if (!joins || !held.cursor || !page.cursor?.hasMore) return { ...page, messages: newest }
  return { cursor: held.cursor, messages: [...findOlder(held.messages, page), ...newest] }
}

/** Whether there are messages from before a page. */
export const holdsOlder = ({ messages }: MessageList, [oldest]: readonly ChatMessage[]) =>
  messages.findIndex(({ id }) => id === oldest?.id) > 0

/**
 * Puts an older page that is read again in the place of what is held there. `next` is the message before which it was asked
 * for. What is older than all that is held is left out: a chat would grow with each outage.
 */
export function takePageAgain({ messages, cursor }: MessageList, page: MessageList, next: ChatMessage): MessageList {
  const place = messages.findIndex(({ id }) => id === next.id)
  const [before, rest] = [messages.slice(0, place), messages.slice(place)]
  const start = before[0]?.timestamp ?? 0
  const ids = new Set(rest.map(({ id }) => id))
  const again = page.messages.filter(({ id, timestamp }) => !ids.has(id) && (timestamp ?? 0) >= start)
  return { cursor, messages: [...findOlder(before, page), ...keepRecords(before, again), ...rest] }
}

/** Puts the page that `cursor` leads to before the rest, unless the list has begun anew meanwhile: that would leave a hole. */
export function takeOlderPage(held: MessageList, page: MessageList, cursor: MessageList['cursor']): MessageList {
  if (held.cursor !== cursor) return held
  const known = new Set(held.messages.map(({ id }) => id))
  return { cursor: page.cursor, messages: [...page.messages.filter(({ id }) => !known.has(id)), ...held.messages] }
}

/** Reads a chat back to where messages of this time stand, in s; from its newest page on, or the one that a cursor leads to. */
export async function* readBackTo(
  time: number,
  readPage: (cursor: MessageList['cursor']) => Promise<MessageList>,
  start?: MessageList['cursor'],
) {
  for (let cursor = start; ; ) {
    const page = await readPage(cursor)
    yield page.messages
    const [oldest] = page.messages
    if (!oldest || (oldest.timestamp ?? time) < time || !page.cursor?.hasMore) return
    cursor = page.cursor
  }
}
