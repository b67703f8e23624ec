import type { MediaFile } from 'kits/session-native/nativeShell'
import { useCallback, useState } from 'react'
import { uploadFile } from '~/_helpers/uploadFile'

/** Sends a file to a chat. The message that carries it comes as news from the server, like those of others. */
export function useSendChatAttachment({ roomId }: { roomId?: number }) {
  // both in one: whoever sees the upload end must see at once whether it has failed
  const [state, setState] = useState<{ loading: boolean; error: unknown }>({ loading: false, error: null })

  const sendAttachment = useCallback(
    async (file: File | MediaFile) => {
      setState({ loading: true, error: null })
      let error: unknown = null
      try {
        const uploadRelativePath = `/atoms/${roomId}/chat.json?uuid=${crypto.randomUUID()}`
        const answer = await uploadFile<{ error?: unknown }>({ file, uploadRelativePath, fileKey: 'atom' })
        error = answer?.error ?? null
      } catch (failure) {
        error = failure
      }
      setState({ loading: false, error })
    },
    [roomId],
  )
  return { sendAttachment, ...state }
}
