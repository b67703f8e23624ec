import type { ApolloClient } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import type { MediaFile } from 'kits/session-native/nativeShell'
import { useCallback, useState } from 'react'
import { uploadFile } from '~/_helpers/uploadFile'
import { createRefusal, isRefusal } from '~/graphql/client/failurePhrase'
import { GET_CHAT_MESSAGES, newestMessages } from '~/graphql/gql/src/chat/query/getChatMessages'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { untilAnswered } from '~/graphql/polyfill/untilAnswered'
import { chatUploads, forgetUploads } from '../chatUploads'
import { useChatRoom } from '../useChatRoom'

/** How long an outage may last, in ms, before a file counts as lost of which nobody knows whether it has arrived. */
const PATIENCE = 10 * 60_000

/** The message that carries the file is there, although the answer to its upload isn't. */
async function hasArrived(client: ApolloClient, roomId: number | undefined, uuid: string) {
  if (!roomId) return false
  const variables = newestMessages(roomId)
  const read = () => readAnew(client, { query: GET_CHAT_MESSAGES, variables })
  const { data } = await untilAnswered(read, AbortSignal.timeout(PATIENCE))
  return !!data?.getChatMessages?.messages?.some((message) => message.uuid === uuid)
}

/** Sends a file to a chat. The message that carries it comes as news from the server, like those of others. */
export function useSendChatAttachment({ roomId }: { roomId?: number }) {
  const client = useApolloClient()
  const { store } = useChatRoom(roomId ?? 0)
  // both in one: whoever sees the upload end must see at once whether it has failed
  const [state, setState] = useState<{ loading: boolean; error: unknown }>({ loading: false, error: null })

  const sendAttachment = useCallback(
    async (file: File | MediaFile) => {
      if (store.get().isClosed) return setState({ loading: false, error: createRefusal() })
      setState({ loading: true, error: null })
      const uuid = crypto.randomUUID()
      chatUploads.set({ files: [...chatUploads.get().files, { uuid, roomId }] })
      const uploadRelativePath = `/atoms/${roomId}/chat.json?uuid=${uuid}`
      let error: unknown = null
      try {
        const answer = await uploadFile<{ error?: unknown }>({ file, uploadRelativePath, fileKey: 'atom' })
        error = answer?.error ?? null
      } catch (failure) {
        error = failure
      }
      if (error && !isRefusal(error) && (await hasArrived(client, roomId, uuid).catch(() => false))) error = null
      forgetUploads((upload) => upload.uuid === uuid)
      setState({ loading: false, error })
    },
    [client, roomId, store],
  )
  return { sendAttachment, ...state }
}
