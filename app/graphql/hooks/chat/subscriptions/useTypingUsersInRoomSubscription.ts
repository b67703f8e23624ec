import { useSubscription } from '@apollo/client/react'
import { useStore } from 'kits/react-tools/useStore'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { UserIsTypingInRoomSubscription } from '~/graphql/gql/generated'
import { USER_IS_TYPING_IN_ROOM } from '~/graphql/gql/src/chat/subscription/userIsTypingInRoom'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { useChatRoom } from '../useChatRoom'

type TypingUser = NonNullable<NonNullable<UserIsTypingInRoomSubscription['userIsTypingInRoom']>['user']>

/** How long after their last notice members count as typing, unless their message comes before. */
const DEBOUNCE_TIMEOUT = 5000

/** The others who are typing in a chat, whoever has typed last at the end. Draw its reader anew for another chat. */
export function useTypingUsersInRoomSubscription({ roomId }: { roomId: number }) {
  const { vapp_id: appId } = useAppSettings()
  const { data: me } = useUser()
  const [typingUsers, setTypingUsers] = useState<readonly TypingUser[]>([])
  const timers = useRef(new Map<number, ReturnType<typeof setTimeout>>())
  useEffect(() => () => timers.current.forEach(clearTimeout), [])

  const without = (users: readonly TypingUser[], id: number) => users.filter((user) => user.id !== id)
  const forget = (id: number) => setTypingUsers((users) => without(users, id))
  const note = (user: TypingUser) => {
    clearTimeout(timers.current.get(user.id))
    timers.current.set(user.id, setTimeout(forget, DEBOUNCE_TIMEOUT, user.id))
    setTypingUsers((users) => [...without(users, user.id), user])
  }
  /** What they were typing has come. */
  const lastMessage = useStore(useChatRoom(roomId).store, ({ messages }) => messages.at(-1))
  const forgetAuthor = useEffectEvent((message: typeof lastMessage) => message?.user && forget(message.user.id))
  useEffect(() => void forgetAuthor(lastMessage), [lastMessage])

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
