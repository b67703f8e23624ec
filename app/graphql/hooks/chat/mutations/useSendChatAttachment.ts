import { useApolloClient } from '@apollo/client/react'
import { oneAtATime } from 'kits/react-tools/oneAtATime'
import type { MediaFile } from 'kits/session-native/nativeShell'
import { useCallback, useRef, useState } from 'react'
import { createFileDelivery } from '../createFileDelivery'
import { useChatRoom } from '../useChatRoom'

/**
 * Sends a file to a chat. The message that carries it comes as news from the server, like those of others. `loading` lasts
 * until it is clear what has come of the file. Handed over again, it is sent under the same `uuid`.
 */
export function useSendChatAttachment({ roomId = 0 }: { roomId?: number }) {
  const client = useApolloClient()
  const room = useChatRoom(roomId)
  // both in one: whoever sees the upload end must see at once whether it has failed
  const [state, setState] = useState<{ loading: boolean; error: unknown }>({ loading: false, error: null })
  const [runAlone] = useState(oneAtATime)
  const last = useRef<{ file: File | MediaFile; deliver: () => Promise<unknown> }>(undefined)

  const sendAttachment = useCallback(
    (file: File | MediaFile) =>
      runAlone(async () => {
        setState({ loading: true, error: null })
        if (last.current?.file !== file)
          last.current = { file, deliver: createFileDelivery({ client, room, roomId, file }) }
        setState({ loading: false, error: await last.current.deliver() })
      }),
    [client, room, roomId, runAlone],
  )
  return { sendAttachment, ...state }
}
