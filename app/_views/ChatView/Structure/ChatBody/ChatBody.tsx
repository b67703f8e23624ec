import { styled } from 'kits/settings-theme/themeIndex'
import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import {
  useChatMessageSentSubscription,
  useChatMessageUpdatedSubscription,
  useGroupedChatMessages,
} from '~/graphql/hooks/chat/chatHooksIndex'
import Message from './Message/Message'

const List = styled('div')({ flex: 1, minHeight: 0, overflowY: 'auto' })

/** The messages of a chat. */
export function ChatBody({ roomId }: { roomId: number }) {
  const { data } = useGroupedChatMessages({ roomId })
  const { isMobile } = useMobileDesktopMedia()
  useChatMessageSentSubscription({ roomId })
  useChatMessageUpdatedSubscription({ roomId })
  return (
    <List className="chat-messages-container">
      {data.map(({ message, groupTimestamp }) => (
        <Message key={message.uuid ?? message.id} {...{ message, groupTimestamp, isMobile }} />
      ))}
    </List>
  )
}
