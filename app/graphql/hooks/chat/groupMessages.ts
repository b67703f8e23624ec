import type { ChatMessage } from './messages'

/** Seconds. */
const SAME_USER_MESSAGE_INTERVAL = 300

/** A message as the list shows it. */
export interface GroupedChatMessage {
  message: ChatMessage
  /** When its group began; only the first that shows of a group has it. */
  groupTimestamp?: number
}

const joins = (message: ChatMessage, first: ChatMessage) =>
  message.user?.id === first.user?.id &&
  // what waits to be sent again may be older than what stands before it
  Math.abs((message.timestamp ?? 0) - (first.timestamp ?? 0)) < SAME_USER_MESSAGE_INTERVAL &&
  !message.editedTimestamp &&
  !first.editedTimestamp

/** What a member writes within five minutes stands together, but for edited messages. Deleted ones don't show. */
export function groupMessages(messages: readonly ChatMessage[]): GroupedChatMessage[] {
  let first: ChatMessage | undefined
  let hasHeader = false
  return messages.flatMap((message) => {
    if (!first || !joins(message, first)) {
      first = message
      hasHeader = false
    }
    if (message.deleted) return []
    if (hasHeader) return { message }
    hasHeader = true
    return { message, groupTimestamp: first.timestamp ?? 0 }
  })
}
