import { useApolloClient } from '@apollo/client/react'
import { useCallback, useRef } from 'react'
import { NOTIFY_USER_IS_TYPING_IN_ROOM } from '~/graphql/gql/src/chat/mutation/notifyUserIsTypingInRoom'

/** Tells the others in a chat that the member is typing. */
export function useNotifyRoomUserIsTypingInRoom({ roomId }: { roomId: number }) {
  const client = useApolloClient()
  const isUnderWay = useRef(false)
  const notifyUserIsTypingInRoom = useCallback(async () => {
    if (isUnderWay.current) return // over a lost connection they would pile up, and all be told when it returns
    isUnderWay.current = true
    const notice = { mutation: NOTIFY_USER_IS_TYPING_IN_ROOM, variables: { roomId }, context: { useWS: true } }
    await client.mutate(notice).catch(() => {})
    isUnderWay.current = false
  }, [client, roomId])
  return { notifyUserIsTypingInRoom }
}
