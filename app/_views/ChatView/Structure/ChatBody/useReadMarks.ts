import { useEffect, useEffectEvent, useRef } from 'react'
import { useThrottle } from '~/_helpers/useThrottle'
import { useMarkAllChatMessagesRead } from '~/graphql/hooks/chat/chatHooksIndex'

interface ReadMarks {
  roomId: number
  /** The newest page shows. */
  isOpen: boolean
  /** Of the message that has come last from the server: an own one on its way would hide those of others. */
  lastId: number | undefined
  isAtEnd: () => boolean
}

/**
 * Tells the server that the member has read the chat: once when it shows, and later when they turn to the end of the list
 * (which the returned function is called for) or type beside it, and there has been a message since.
 */
export function useReadMarks({ roomId, isOpen, lastId, isAtEnd }: ReadMarks) {
  const { markAllChatMessagesRead } = useMarkAllChatMessagesRead({ roomId })
  const marked = useRef<number>(undefined)
  const mark = () => {
    marked.current = lastId
    markAllChatMessagesRead()
  }
  const markFirst = useEffectEvent(() => {
    if (!marked.current) mark()
  })
  const hasMessages = isOpen && !!lastId
  useEffect(() => {
    if (hasMessages) markFirst()
  }, [hasMessages])
  const noteReader = useThrottle(() => lastId && lastId !== marked.current && isAtEnd() && mark(), 2000, {
    trailing: true,
  })
  useEffect(() => {
    document.addEventListener('keydown', noteReader)
    return () => document.removeEventListener('keydown', noteReader)
  }, [noteReader])
  return noteReader
}
