import { useApolloClient } from '@apollo/client/react'
import { oneAtATime } from 'kits/react-tools/oneAtATime'
import { useCallback, useState } from 'react'
import { NOTIFY_USER_IS_TYPING_IN_ROOM } from '~/graphql/gql/src/chat/mutation/notifyUserIsTypingInRoom'

/** Tells the others in a chat that the member is typing. */
export function useNotifyRoomUserIsTypingInRoom({ roomId }: { roomId: number }) {
  const client = useApolloClient()
  const [runAlone] = useState(oneAtATime) // over a lost connection they would pile up, and all be told when it returns
  const notifyUserIsTypingInRoom = useCallback(() => {
    const notice = { mutation: NOTIFY_USER_IS_TYPING_IN_ROOM, variables: { roomId }, context: { useWS: true } }
    return runAlone(() => client.mutate(notice).catch(() => {}))
  }, [client, roomId, runAlone])
  return { notifyUserIsTypingInRoom }
}
