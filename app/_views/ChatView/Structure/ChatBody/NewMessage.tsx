import { Spoken } from 'kits/settings-theme/Spoken'
import { styled } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { useRoomContext } from '~/_views/ChatView/ChatContext'
import { toPlainText } from '~/_views/ChatView/Composer/messageText'
import type { ChatMessage } from '~/graphql/hooks/chat/chatHooksIndex'

const News = styled(Spoken)({ bottom: 0 })

/** Has screen readers tell what others write while the chat is open. The list itself also grows by older messages. */
export function NewMessage({ message }: { message?: ChatMessage }) {
  const { userId } = useRoomContext()
  const [start] = useState(message?.id ?? 0)
  const isNews = !!message && message.id > start && message.user?.id !== userId
  const said = isNews && (toPlainText(message.content ?? '') || message.attachments?.map(({ name }) => name).join(', '))
  return <News role="status">{said && `${message.user?.displayName}: ${said}`}</News>
}
