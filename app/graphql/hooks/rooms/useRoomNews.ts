import { useEffect } from 'react'
import { onReconnect } from '~/graphql/client/websocket/transports'
import { onMenuNews } from '~/graphql/hooks/menu/menuNews'

/** Has the open room read again when others may have renamed or deleted it; the menu's news tell, and none come in an outage. */
export function useRoomNews(read: () => void) {
  useEffect(() => onMenuNews(read), [read])
  useEffect(() => onReconnect(read), [read])
}
