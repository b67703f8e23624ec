/*
 * Draws one chat message as a row and decides what its reader may do with it. The room context
 * tells who is reading and whether the chat is closed; from this come the flags that
 * MessageContent and ChatAttachments both receive, so text and files agree. The first message of a
 * group shows the author's icon and a header, later ones just their time in the left column.
 */
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { usePassedFocus } from 'kits/react-tools/usePassedFocus'
import { isMobile as isTouched } from 'kits/session-native/device'
import { memo } from 'react'
import { LiveProfileIcon } from '~/_components/User'
import { useFormatTimestamp } from '~/_helpers/time/useFormatTimestamp'
import { useRoomContext } from '~/_views/ChatView/ChatContext'
import type { ChatMessage } from '~/graphql/hooks/chat/chatHooksIndex'
import { ChatAttachments } from './ChatAttachments/ChatAttachments'
import { footerInput } from './footerInput'
import { MessageContent } from './MessageContent'
import { MessageHeader } from './MessageHeader'
import { MessageRow } from './MessageRow'

interface MessageProps {
  message: ChatMessage
  /** When its group began, at the first message of a group: that one shows who has written. */
  groupTimestamp?: number
  isMobile: boolean
}

/**
 * With memo, the row renders again for a new message object, not for one changed in place; a
 * change of the room context still reaches it.
 */
export default memo(function Message({ message, groupTimestamp, isMobile }: MessageProps) {
  const { userId, isClosed } = useRoomContext()
  const { user, timestamp, editedTimestamp } = message
  const time = useFormatTimestamp(timestamp, 'h:mmA')
  // Compared with undefined, so that a timestamp of 0 would still start a group.
  const startsGroup = groupTimestamp !== undefined
  // A message without a user belongs to nobody and can't be changed here.
  const isOwn = !!user && user.id === userId
  // tablets have the wide layout, but no pointer that could rest on a message
  const isChangeable = isOwn && !isClosed
  // For reader 1 a message of user 2 has both flags false on every device; an own one in an open
  // chat can be held in the mobile layout or on a touch device.
  const parts = { message, isChangeable, canBeHeld: isChangeable && (isMobile || isTouched()) }
  return (
    <ErrorBoundary>
      <MessageRow
        ref={usePassedFocus<HTMLDivElement>(footerInput)} // of a message that is deleted
        className="chat-message"
        data-starts-group={startsGroup || undefined}
        data-is-own={isOwn || undefined}
      >
        {startsGroup ? (
          user && <LiveProfileIcon user={user} size={isMobile ? 25 : 40} />
        ) : (
          <span className="message-time">{time}</span>
        )}
        <div className="message-body">
          {startsGroup && <MessageHeader {...{ user, groupTimestamp, editedTimestamp }} />}
          <MessageContent {...parts} />
          <ChatAttachments {...parts} />
        </div>
      </MessageRow>
    </ErrorBoundary>
  )
})
