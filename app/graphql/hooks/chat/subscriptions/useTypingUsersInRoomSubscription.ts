import { useSubscription } from '@apollo/client/react'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useEffect, useRef, useState } from 'react'
import type { UserIsTypingInRoomSubscription } from '~/graphql/gql/generated'
import { USER_IS_TYPING_IN_ROOM } from '~/graphql/gql/src/chat/subscription/userIsTypingInRoom'
import { useUser } from '~/graphql/hooks/user/query/useUser'

type TypingUser = NonNullable<NonNullable<UserIsTypingInRoomSubscription['userIsTypingInRoom']>['user']>

/** How long after their last notice members count as typing. */
const DEBOUNCE_TIMEOUT = 5000

/** The others who are typing in a chat, whoever has typed last at the end. Draw its reader anew for another chat. */
export function useTypingUsersInRoomSubscription({ roomId }: { roomId: number }) {
  const { vapp_id: appId } = useAppSettings()
  const { data: me } = useUser()
  const [typingUsers, setTypingUsers] = useState<readonly TypingUser[]>([])
  const timers = useRef(new Map<number, ReturnType<typeof setTimeout>>())
  useEffect(() => () => timers.current.forEach(clearTimeout), [])

  const without = (users: readonly TypingUser[], id: number) => users.filter((user) => user.id !== id)
  const note = (user: TypingUser) => {
    clearTimeout(timers.current.get(user.id))
    const forget = () => setTypingUsers((users) => without(users, user.id))
    timers.current.set(user.id, setTimeout(forget, DEBOUNCE_TIMEOUT))
    setTypingUsers((users) => [...without(users, user.id), user])
  }
  useSubscription(USER_IS_TYPING_IN_ROOM, {
    variables: { appId, roomId },
    ignoreResults: true,
    onData({ data: { data } }) {
      const user = data?.userIsTypingInRoom?.user
      if (user && user.id !== me?.id) note(user)
    },
  })
  return { typingUsers }
}
