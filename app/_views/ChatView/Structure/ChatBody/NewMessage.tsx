import { Spoken } from 'kits/settings-theme/Spoken'
import { styled } from 'kits/settings-theme/themeIndex'
import { useEffect, useState } from 'react'
import { useRoomContext } from '~/_views/ChatView/ChatContext'
import type { ChatMessage } from '~/graphql/hooks/chat/chatHooksIndex'
import { toPlainText } from '~/graphql/hooks/chat/messageText'

const News = styled(Spoken)({ bottom: 0 })

/** Has screen readers tell what others write while the chat is open, wherever in the list it stands. */
export function NewMessage({ messages }: { messages: readonly ChatMessage[] }) {
  const { userId } = useRoomContext()
  const [history] = useState(() => new Set(messages.map(({ id }) => id)))
  const message = messages.at(-1) // older pages come before it
  const id = message?.id ?? 0
  useEffect(() => () => void history.add(id), [history, id]) // read again, those of one second may stand otherwise
  const isNews = !!message && !history.has(id) && !message.deleted && message.user?.id !== userId
  const said = isNews && (toPlainText(message.content ?? '') || message.attachments?.map(({ name }) => name).join(', '))
  return <News role="status">{said && `${message.user?.displayName}: ${said}`}</News>
}
