import { useSubscription } from '@apollo/client/react'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useCallback, useEffect, useRef, useState } from 'react'
import type { UserIsTypingInRoomSubscription } from '~/graphql/gql/generated'
import { USER_IS_TYPING_IN_ROOM } from '~/graphql/gql/src/chat/subscription/userIsTypingInRoom'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { useChatRoom } from '../useChatRoom'

type TypingUser = NonNullable<NonNullable<UserIsTypingInRoomSubscription['userIsTypingInRoom']>['user']>

/** How long after their last notice members count as typing, unless their message comes before. */
const DEBOUNCE_TIMEOUT = 5000

const without = (users: readonly TypingUser[], id: number) => users.filter((user) => user.id !== id)

/** The others who are typing in a chat, whoever has typed last at the end. Draw its reader anew for another chat. */
export function useTypingUsersInRoomSubscription({ roomId }: { roomId: number }) {
  const { vapp_id: appId } = useAppSettings()
  const { data: me } = useUser()
  const [typingUsers, setTypingUsers] = useState<readonly TypingUser[]>([])
  const timers = useRef(new Map<number, ReturnType<typeof setTimeout>>())
  useEffect(() => () => timers.current.forEach(clearTimeout), [])

  const forget = useCallback((id: number) => setTypingUsers((users) => without(users, id)), [])
  const note = (user: TypingUser) => {
    clearTimeout(timers.current.get(user.id))
    timers.current.set(user.id, setTimeout(forget, DEBOUNCE_TIMEOUT, user.id))
    setTypingUsers((users) => [...without(users, user.id), user])
  }
  const { store } = useChatRoom(roomId)
  useEffect(() => {
    let before = store.get()
    return store.subscribe(() => {
      const now = store.get()
      const lastMessage = now.messages.at(-1)
      const isOpened = before.loading && !now.loading // its last message is older than the notice
      // what they were typing has come
      if (!isOpened && lastMessage?.user && lastMessage !== before.messages.at(-1)) forget(lastMessage.user.id)
      before = now
    })
  }, [store, forget])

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
