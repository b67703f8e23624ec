/*
 * Shows the author's name and the time at which a group of messages began, with a mark if its
 * first message was edited. The mark's tooltip tells when.
 */
import { Tooltip } from 'kits/content/Tooltip'
import { readableInk, styled, T7 } from 'kits/settings-theme/themeIndex'
import { formatCalendarTime } from '~/_helpers/time/formatCalendarTime'
import { useEachMinute } from '~/_helpers/time/useEachMinute'
import type { ChatMessage } from '~/graphql/hooks/chat/chatHooksIndex'
import { UserName } from './UserName'

const Line = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'baseline',
  columnGap: '0.5rem',
  maxWidth: '100%',
})
const Time = styled(T7)(({ theme }) => ({ color: readableInk(theme.color.neutral[400], theme) }))

/**
 * The edit time is that of the message that carries the header, not of later ones in the group.
 */
interface MessageHeaderProps extends Pick<ChatMessage, 'user' | 'editedTimestamp'> {
  groupTimestamp: number
}

/** Who has written a group of messages, and when. */
export function MessageHeader({ user, groupTimestamp, editedTimestamp }: MessageHeaderProps) {
  const time = useEachMinute(() => formatCalendarTime(groupTimestamp)) // what was written today becomes yesterday's
  // The double negation matters: a bare 0 would be rendered as text, whereas false, like null,
  // shows nothing.
  return (
    <Line>
      {user && <UserName user={user} />}
      <Time>
        ( {time} )
        {!!editedTimestamp && (
          <Tooltip describeChild title={formatCalendarTime(editedTimestamp)}>
            <span> - Edited</span>
          </Tooltip>
        )}
      </Time>
    </Line>
  )
}
