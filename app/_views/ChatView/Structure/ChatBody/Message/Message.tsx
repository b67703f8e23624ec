import { TextBody } from 'kits/settings-theme/themeIndex'
import { memo } from 'react'
import type { ChatMessage } from '~/graphql/hooks/chat/chatHooksIndex'

interface MessageProps {
  message: ChatMessage
  /** When its group began, at the first message of a group: that one shows who has written. */
  groupTimestamp?: number
  isMobile: boolean
}

export default memo(function Message({ message: { user, content }, groupTimestamp }: MessageProps) {
  return (
    <div>
      {groupTimestamp !== undefined && <b>{user?.displayName}</b>}
      <TextBody>{content}</TextBody>
    </div>
  )
})
