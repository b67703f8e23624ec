/*
 * Hands each changed message to the room, whose store is what readers watch; the subscription
 * itself draws nothing anew.
 */
import { useSubscription } from '@apollo/client/react'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { CHAT_MESSAGE_UPDATED } from '~/graphql/gql/src/chat/subscription/chatMessageUpdated'
import { useChatRoom } from '../useChatRoom'

/** Shows the edits and deletions of others. */
export function useChatMessageUpdatedSubscription({ roomId }: { roomId: number }) {
  const { vapp_id: appId } = useAppSettings()
  const { updateMessage } = useChatRoom(roomId)
  useSubscription(CHAT_MESSAGE_UPDATED, {
    variables: { roomId, appId },
    ignoreResults: true,
    // A result may come without a message, and is then passed over.
    onData: ({ data: { data } }) => void (data?.chatMessageUpdated && updateMessage(data.chatMessageUpdated)),
  })
}
