/*
 * Shares with the component tree who is online. The provider owns one activity store, fills it
 * from the queried list and from single reports, and decides whether it shows members as reported,
 * by age, or not at all while the network is gone. Consumers read one member through the hook,
 * which subscribes to the store itself, so a changed status doesn't need a new context value.
 */
import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useEffectEvent,
  useMemo,
  useState,
  useSyncExternalStore,
} from 'react'
import { useInterval } from '~/_helpers/useInterval'
import { onReconnect } from '~/graphql/client/websocket/transports'
import { createUsersActivity, type OnlineCheckIn, type UsersActivity } from './onlinePresence/createUsersActivity'
import { useRegisterUser } from './onlinePresence/useRegisterUser'
import { useOnlineUsers } from './query/useOnlineUsers'
import { useUser } from './query/useUser'
import { useOnNetworkConnection } from './useOnNetworkConnection'

export type { UserActivity } from './onlinePresence/createUsersActivity'

const CHECK_INTERVAL = 10_000

/**
 * Unlike a check-in, a report may come without a member; updateUserActivity drops such a report.
 */
interface OnlineReport extends Omit<OnlineCheckIn, 'userId'> {
  appId?: number | null
  userId: number | null
}

export interface OnlinePresence {
  usersActivity: Pick<UsersActivity, 'get' | 'subscribe'>
  /** Starts to follow a member. */
  registerUser: (userId: number) => void
  currentUser?: { id: number }
  /** Shows what a member reports at once. */
  updateUserActivity: (event: { userOnlineNotification: OnlineReport | null }) => void
}

/**
 * One shared object, so that userActivity keeps its identity between renders while a member is
 * unknown.
 */
const unheardOf = { status: 'offline' }

/** Without a provider nobody is heard of. */
export const OnlinePresenceContext = createContext<OnlinePresence>({
  usersActivity: createUsersActivity(),
  registerUser: () => {},
  updateUserActivity: () => {},
})

/** The presence of one member, the signed-in one without an id. `register` may be called after every drawing. */
export function useOnlinePresence(userId?: number) {
  const { usersActivity, registerUser, currentUser, updateUserActivity } = useContext(OnlinePresenceContext)
  // An id of 0 counts as none, too. The result stays undefined until the signed-in member is
  // known, and register then does nothing.
  const id = userId || currentUser?.id
  const register = useCallback(() => {
    if (id) registerUser(id)
  }, [registerUser, id])
  // React compares snapshots by identity, so get has to return the same object until the entry
  // changes; a fresh one each time would render without end.
  const userActivity = useSyncExternalStore(usersActivity.subscribe, () => usersActivity.get(id)) ?? unheardOf
  return { register, userActivity, currentUser, updateUserActivity }
}

interface OnlinePresenceContextProviderProps {
  options?: {
    /** Shows members who have not reported for a while as away, then as offline. */
    removeIdle?: boolean
  }
  children: ReactNode
}

export function OnlinePresenceContextProvider({
  options: { removeIdle = false } = {},
  children,
}: OnlinePresenceContextProviderProps) {
  const { data: currentUser } = useUser()
  const { data: onlineUsers, refetch } = useOnlineUsers()
  const { online } = useOnNetworkConnection()
  const [usersActivity] = useState(createUsersActivity)
  // The method is taken off the store and called on its own, so it must work without `this`.
  const showAll = removeIdle ? usersActivity.showByAge : usersActivity.showAsReported

  const show = useCallback(() => (online ? showAll() : usersActivity.hideAll()), [online, showAll, usersActivity])
  useEffect(show, [show])

  // As an effect event it uses the current show without being a dependency. Otherwise each loss or
  // return of the network would take the old list in again.
  const takeList = useEffectEvent((list: typeof onlineUsers, askedAt: number) => {
    const checkIns = list.map(({ id, status, lastActivityTimestamp }) => ({
      userId: id,
      type: status,
      timestamp: lastActivityTimestamp,
    }))
    usersActivity.takeList(checkIns, askedAt)
    // Comes after the list is stored, and goes through show, so that a list arriving while offline
    // remains hidden.
    show()
  })
  useEffect(() => takeList(onlineUsers, 0), [onlineUsers])
  useEffect(() => {
    const loadAnew = async () => {
      // Read before the request goes out, so it lies before whatever is reported while the answer
      // is on its way.
      const askedAt = Date.now()
      // A failed request is swallowed and the present list stays until the next reconnection.
      const answer = await refetch().catch(() => undefined)
      // From the answer itself: one like the last changes nothing in `onlineUsers`, yet tells who has left since.
      if (answer?.data?.getOnlineUsers) takeList(answer.data.getOnlineUsers, askedAt)
    }
    // What onReconnect returns becomes the cleanup of the effect.
    return onReconnect(loadAnew)
  }, [refetch])

  // Ageing needs a clock, because no report arrives when somebody falls silent.
  useInterval(showAll, online && removeIdle ? CHECK_INTERVAL : null)

  const updateUserActivity = useCallback<OnlinePresence['updateUserActivity']>(
    ({ userOnlineNotification: report }) => {
      // userId is repeated because the check narrows that property alone; the spread by itself
      // would still allow null.
      if (report?.userId) usersActivity.takeReport({ ...report, userId: report.userId })
    },
    [usersActivity],
  )
  const registerUser = useRegisterUser(updateUserActivity)

  const presence = useMemo(
    () => ({ usersActivity, registerUser, currentUser, updateUserActivity }),
    [usersActivity, registerUser, currentUser, updateUserActivity],
  )
  return <OnlinePresenceContext value={presence}>{children}</OnlinePresenceContext>
}
