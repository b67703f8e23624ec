import { isEqual } from 'es-toolkit/predicate'
import type { chatMessageDetailsFieldsFragment, GetChatMessagesQuery } from '~/graphql/gql/generated'

export type ChatMessage = chatMessageDetailsFieldsFragment
export type MessageChange = Partial<ChatMessage> & { id: number }

/** What the server has said of a chat: its messages from one on, the oldest first, and how to get those before them. */
export interface MessageList {
  messages: readonly ChatMessage[]
  cursor?: NonNullable<GetChatMessagesQuery['getChatMessages']>['cursor']
}

const isSame = (one: ChatMessage, { id, uuid }: ChatMessage) => one.id === id || (!!uuid && one.uuid === uuid)

/** Puts a message where the server has it, since answers to quick messages may swap; each stands there once. */
export function addMessage(messages: readonly ChatMessage[], message: ChatMessage) {
  const place = messages.findLastIndex((held) => isSame(held, message))
  if (place >= 0) return messages.with(place, message)
  return messages.toSpliced(messages.findLastIndex(({ id }) => id < message.id) + 1, 0, message)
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
  const start = held.messages.findIndex(({ id }) => id === newest[0]?.id)
  if (start <= 0 || !page.cursor?.hasMore) return { ...page, messages: newest }
  return { cursor: held.cursor, messages: [...held.messages.slice(0, start), ...newest] }
}

/** Puts an older page before the rest, unless the list has begun anew since it was asked for: that would leave a hole. */
export function takeOlderPage(held: MessageList, page: MessageList, oldest: ChatMessage | undefined): MessageList {
  if (held.messages[0]?.id !== oldest?.id) return held
  const known = new Set(held.messages.map(({ id }) => id))
  return { cursor: page.cursor, messages: [...page.messages.filter(({ id }) => !known.has(id)), ...held.messages] }
}
