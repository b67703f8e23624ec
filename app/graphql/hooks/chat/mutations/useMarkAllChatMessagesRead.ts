/*
 * Tells the server that a chat has been read, and gives callers neither a promise nor an error, so
 * nothing on the screen may depend on its outcome.
 */
import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'
import { MARK_ALL_CHAT_MESSAGES_READ } from '~/graphql/gql/src/chat/mutation/markAllChatMessagesRead'

export function useMarkAllChatMessagesRead({ roomId }: { roomId: number }) {
  const client = useApolloClient()
  const markAllChatMessagesRead = useCallback(() => {
    // the next message, or the next visit, tries again
    client.mutate({ mutation: MARK_ALL_CHAT_MESSAGES_READ, variables: { roomId } }).catch(() => {})
  }, [client, roomId])
  return { markAllChatMessagesRead }
}
