import { styled, T7 } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import { useRoomContext } from '~/_views/ChatView/ChatContext'
import { useTypingUsersInRoomSubscription } from '~/graphql/hooks/chat/chatHooksIndex'

const Names = styled(T7)(({ theme }) => ({
  display: 'flex',
  flex: '1 0 auto',
  maxWidth: '100%',
  flexWrap: 'wrap',
  gap: '0 1rem',
  height: '1rem', // however many they are
  overflow: 'hidden',
  color: theme.color.neutral[500],
  fontWeight: 400,
}))

/** The others who are typing in the chat. */
export function RemoteTypingUsers() {
  const { roomId } = useRoomContext()
  const { typingUsers } = useTypingUsersInRoomSubscription({ roomId })
  return (
    <Names>
      {typingUsers.map(({ id, displayName }) => (
        <span key={id}>
          <b>{displayName}</b> <Translate id="is_typing" defaultText="is typing" />
        </span>
      ))}
    </Names>
  )
}
