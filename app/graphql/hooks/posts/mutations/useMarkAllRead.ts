import { isRefusal } from '~/graphql/client/failurePhrase'
import { MARK_ALL_READ } from '~/graphql/gql/src/posts/mutation/markAllRead'
import { anyAnswer, sendChange, useChange } from '~/graphql/polyfill/useChange'
import { enumeration } from '~/types/enumeration'

export const MarkAllReadType = enumeration('home', 'room', 'notifications')
export type MarkAllReadType = keyof typeof MarkAllReadType

interface MarkAllReadOptions {
  type: MarkAllReadType
  /** Empty but for a room. */
  roomId?: number | string
}

/** Changes nothing by itself: lists and counts follow the news that the server sends then. The caller tells a refusal. */
export function useMarkAllRead({ type, roomId }: MarkAllReadOptions) {
  const [markAllRead, state] = useChange((client) => {
    const send = () => sendChange(client, anyAnswer(MARK_ALL_READ), { input: { type, roomId: Number(roomId) || null } })
    return send().catch((failure) => {
      if (isRefusal(failure)) throw failure
      return send() // maybe only the answer got lost, and a second time changes nothing
    })
  })
  return { markAllRead, ...state }
}
