/*
 * Builds the whole record of a message on the client and hands it to the room together with the
 * request, so the list needn't wait for the server. The request itself carries only the chat, the
 * `uuid` and the content.
 */
import { useApolloClient } from '@apollo/client/react'
import { useLatest } from 'kits/react-tools/useLatest'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useCallback } from 'react'
import { SEND_CHAT_MESSAGE } from '~/graphql/gql/src/chat/mutation/sendChatMessage'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { sendChange } from '~/graphql/polyfill/useChange'
import type { ChatMessage } from '../messages'
import { useChatRoom } from '../useChatRoom'

/**
 * Sends a message, which shows at once. One that fails stays in the list as `unsent`: it is sent again under its `uuid`,
 * or dropped.
 */
export function useSendChatMessage({ roomId }: { roomId: number }) {
  const client = useApolloClient()
  const room = useChatRoom(roomId)
  const { vapp_id: appId } = useAppSettings()
  const { data: user } = useUser()
  // Read at the moment of sending, so `sendChatMessage` needn't be made anew when the user or the
  // settings change.
  const author = useLatest({ appId, user })

  /** Resolves once the server has answered, or won't. */
  const sendChatMessage = useCallback(
    (content: string, uuid: string = crypto.randomUUID()) => {
      const { appId, user } = author.current
      // The server has given no `id` yet, so it is 0, and the `uuid` alone ties this record to the
      // one that comes back. The time is in whole seconds, like that of the server's messages:
      // 5900 ms gives 5.
      const message: ChatMessage = {
        __typename: 'ChatMessage',
        id: 0,
        appId: appId ?? null,
        uuid,
        timestamp: Math.floor(Date.now() / 1000),
        editedTimestamp: null,
        content,
        attachments: [],
        user: {
          __typename: 'User',
          id: user?.id as number,
          avatarSrc: user?.avatarSrc ?? null,
          displayName: user?.displayName ?? null,
        },
        roomId,
        deleted: false,
        unsent: false,
      }
      return room.send(message, () => sendChange(client, SEND_CHAT_MESSAGE, { input: { roomId, uuid, content } }))
    },
    [client, room, roomId, author],
  )
  return { sendChatMessage, dropUnsentMessage: room.drop }
}
