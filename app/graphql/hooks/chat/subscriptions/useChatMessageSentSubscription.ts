/*
 * Passes what the server announces for a chat on to its room. `ignoreResults` keeps the news out
 * of this hook's own state, so readers are drawn anew through the room's store.
 */
import { useSubscription } from '@apollo/client/react'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { CHAT_MESSAGE_SENT } from '~/graphql/gql/src/chat/subscription/chatMessageSent'
import { useChatRoom } from '../useChatRoom'

/** Adds each new message to the chat. */
export function useChatMessageSentSubscription({ roomId }: { roomId: number }) {
  const { vapp_id: appId } = useAppSettings()
  const { addNewMessage } = useChatRoom(roomId)
  useSubscription(CHAT_MESSAGE_SENT, {
    variables: { roomId, appId },
    ignoreResults: true,
    onData: ({ data: { data } }) => void (data?.chatMessageSent && addNewMessage(data.chatMessageSent)),
  })
}
