import { useApolloClient, useSubscription } from '@apollo/client/react'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useEffect, useRef } from 'react'
import { forgetAhead } from '~/graphql/client/askAhead'
import { GET_COUNT_FOR_ROOM } from '~/graphql/gql/src/notifications/query/getCountForRoom'
import { UNREAD_POST_COUNT_UPDATE } from '~/graphql/gql/src/notifications/subscription/unreadPostCountUpdate'
import { useThrottleNotifications } from '~/graphql/hooks/notifications/helpers/useThrottleNotifications'
import type { UnreadCounts } from '~/graphql/hooks/notifications/query/useAllMyUnreadNotifications'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { readAnew } from '~/graphql/polyfill/readAnew'

const THROTTLE = 1000

interface RoomUpdate {
  action: string
  roomId: number
}

/** Asks for a room's counts whenever the server says that they have changed. `onAsk` returns what takes the answer. */
export function useUnreadPostCountUpdate(onAsk: () => (counts: UnreadCounts) => void) {
  const { vapp_id: appId } = useAppSettings()
  const { data: user } = useUser()
  const client = useApolloClient()
  const { throttleNotifications } = useThrottleNotifications(THROTTLE)

  const countRoom = async (update: RoomUpdate) => {
    if (!throttleNotifications({ action: update.action, id: update.roomId })) return countLater(update)
    const take = onAsk()
    // an answer of its own: that to the question before it may be older
    const answer = await readAnew(client, { query: GET_COUNT_FOR_ROOM, variables: update }).catch(() => undefined)
    if (answer?.data?.getCountForRoom) take(answer.data.getCountForRoom)
  }

  // A burst costs one query at its start and one behind it, or the posts after the first would not count.
  const waiting = useRef(new Map<string, ReturnType<typeof setTimeout>>())
  const countLater = (update: RoomUpdate) => {
    const key = JSON.stringify(update)
    if (waiting.current.has(key)) return
    const count = () => {
      waiting.current.delete(key)
      void countRoom(update)
    }
    waiting.current.set(key, setTimeout(count, THROTTLE))
  }
  useEffect(() => {
    const timers = waiting.current
    return () => {
      for (const timer of timers.values()) clearTimeout(timer)
      timers.clear()
    }
  }, [])

  useSubscription(UNREAD_POST_COUNT_UPDATE, {
    variables: { appId, userId: user?.id },
    skip: !user,
    onData({ data: { data: event } }) {
      forgetAhead() // a list on its way to its screen may lack the post, and nobody else hears of it there yet
      const { action, roomId } = event?.unreadPostCountUpdate ?? {}
      if (action != null && roomId != null) void countRoom({ action, roomId })
    },
  })
}
