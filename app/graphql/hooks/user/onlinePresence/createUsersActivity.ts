import { isEqual } from 'es-toolkit'

/** What a member reported last. */
export interface OnlineCheckIn {
  userId: number
  type: string | null
  /** In unix seconds. */
  timestamp?: number | null
  device?: string | null
}

/** How a member is shown. */
export interface UserActivity {
  id?: number
  status: string
  /** In unix seconds. */
  lastActivityTimestamp?: number | null
  device?: string | null
}

/** Seconds after which a member counts as away and as offline, whatever they reported. */
const AWAY_TIMEOUT = 300
const OFFLINE_TIMEOUT = 1800

const activityOf = ({ userId, type, timestamp, device }: OnlineCheckIn): UserActivity => ({
  id: userId,
  status: type ?? 'offline',
  lastActivityTimestamp: timestamp,
  device,
})

const agedActivityOf = (checkIn: OnlineCheckIn): UserActivity => {
  const activity = activityOf(checkIn)
  const age = Date.now() / 1000 - (checkIn.timestamp ?? 0)
  if (age > OFFLINE_TIMEOUT) return { ...activity, status: 'offline' }
  return age > AWAY_TIMEOUT ? { ...activity, status: 'away' } : activity
}

/**
 * Everybody's presence. It lives beside React's state, so that news of one member redraw the readers of that member
 * instead of a thousand avatars; for the same reason an unchanged activity stays the same record.
 */
export function createUsersActivity() {
  /** `heardAt` is when this device heard a member's own report, 0 for those of the list. */
  let checkIns = new Map<number, OnlineCheckIn & { heardAt: number }>()
  const activities = new Map<number, UserActivity>()
  const listeners = new Set<() => void>()
  const tell = () => {
    for (const listener of listeners) listener()
  }
  const showAll = (toActivity: typeof activityOf) => {
    for (const [userId, checkIn] of checkIns) {
      const activity = toActivity(checkIn)
      if (!isEqual(activity, activities.get(userId))) activities.set(userId, activity)
    }
    for (const userId of activities.keys()) if (!checkIns.has(userId)) activities.delete(userId)
    tell()
  }

  return {
    get: (userId: number | undefined) => activities.get(userId as number),
    subscribe(listener: () => void): () => void {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
    /**
     * Takes the list of who is around. It may have been long on its way: newer reports count, and whoever isn't listed
     * has left unless they have reported since it was asked for.
     */
    takeList(list: OnlineCheckIn[], askedAt: number) {
      const around = new Map(list.map((checkIn) => [checkIn.userId, { ...checkIn, heardAt: 0 }]))
      for (const [userId, known] of checkIns) {
        const listed = around.get(userId)
        if (listed ? (known.timestamp ?? 0) > (listed.timestamp ?? 0) : known.heardAt >= askedAt)
          around.set(userId, known)
      }
      checkIns = around
    },
    takeReport(checkIn: OnlineCheckIn) {
      checkIns.set(checkIn.userId, { ...checkIn, heardAt: Date.now() })
      activities.set(checkIn.userId, activityOf(checkIn))
      tell()
    },
    /** Shows everybody as they reported last. */
    showAsReported: () => showAll(activityOf),
    /** The same, but those who have been silent for a while as away, then as offline. */
    showByAge: () => showAll(agedActivityOf),
    /** Shows nobody until the next report, or until everybody is shown again. */
    hideAll() {
      activities.clear()
      tell()
    },
  }
}
export type UsersActivity = ReturnType<typeof createUsersActivity>
