import { useEffect } from 'react'
import { onReconnect } from '~/graphql/client/websocket/transports'
import { onMenuNews } from './menuNews'

/**
 * Has what an entry of the menu leads to read again, a room or a collection: others may have changed or deleted it. The
 * menu's news tell, and none come in an outage.
 */
export function useEntryNews(read: () => void) {
  useEffect(() => onMenuNews(read), [read])
  useEffect(() => onReconnect(read), [read])
}
