import { createContext, type ReactNode, useCallback, useContext } from 'react'

export interface UserActivity {
  id?: number
  status: string
  /** In unix seconds. */
  lastActivityTimestamp?: number | null
  device?: string | null
}

export interface OnlinePresence {
  usersActivity: ReadonlyMap<number, UserActivity>
  /** Starts to follow a member. */
  registerUser: (userId: number) => void
}

const unheardOf: UserActivity = { status: 'offline' }

/** Without a provider nobody has been heard of. */
export const OnlinePresenceContext = createContext<OnlinePresence>({
  usersActivity: new Map(),
  registerUser: () => {},
})

export function useOnlinePresence(userId: number) {
  const { usersActivity, registerUser } = useContext(OnlinePresenceContext)
  const register = useCallback(() => registerUser(userId), [registerUser, userId])
  return { register, userActivity: usersActivity.get(userId) ?? unheardOf }
}

export function OnlinePresenceContextProvider({
  children,
}: {
  options?: { removeIdle?: boolean }
  children: ReactNode
}) {
  return children
}
