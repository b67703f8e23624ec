import { useApolloClient } from '@apollo/client/react'
import { useEffect } from 'react'
import { onReconnect } from '~/graphql/client/websocket/transports'
import { GET_ATTACHMENT } from '~/graphql/gql/src/attachment/query/getAttachment'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { useAttachmentDoneProcessingSubscription } from './useAttachmentDoneProcessingSubscription'

/** The subscription has reached the server by then, also while the page is still starting. */
const SUBSCRIBED = 2000

/**
 * Follows a film that the server is still at work on. What is learned goes to the film's record, for everybody who shows
 * it. The one notice may have come before anybody listened, or while the connection was gone.
 */
export function useProcessingVideo({ attachmentId }: { attachmentId: number }) {
  useAttachmentDoneProcessingSubscription({ attachmentId })
  const client = useApolloClient()
  useEffect(() => {
    const read = () => void readAnew(client, { query: GET_ATTACHMENT, variables: { attachmentId } }).catch(() => {})
    read()
    const readLater = setTimeout(read, SUBSCRIBED)
    const stopListening = onReconnect(read)
    return () => {
      clearTimeout(readLater)
      stopListening()
    }
  }, [client, attachmentId])
}
