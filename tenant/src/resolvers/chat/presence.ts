import type { Caller, TenantContext } from '../../context.ts'
import { now } from '../../now.ts'
import { store } from '../../rest/files.ts'
import { emailFor } from '../members/seenMember.ts'
import { findRoom, roomOf } from '../rooms/roomAccess.ts'

interface Seen {
  id: number
  status: string
  lastActivityTimestamp: number | (() => number)
  device: string
  /** Whose call the member is in. */
  roomId?: number
  /** When the member, or a check-in of the host, has last said so. */
  calledAt?: number
}

/** In seconds; hosts report who is there every two minutes. */
const CALL_SILENCE = 300

interface Activity {
  action: string
  meta?: { roomId?: number }
}

/** Who is around without a client of their own: the member, their status, and the seconds since they were active. */
const around: [number, string, number][] = [
  [2, 'online', 20],
  [3, 'busy', 100],
  [4, 'online', 280],
  [5, 'online', 900],
  [6, 'offline_mobile', 60],
  [7, 'phone_call', 30],
]

/** What a call tells about itself ends in the status that others see. */
const statusOf: Partial<Record<string, string>> = { end_video_call: 'online', video_call_check_in: 'video_call' }
/** What a room's members hear of who comes into a room's call and who goes. */
const callActions: Partial<Record<string, string>> = { video_call: 'join', end_video_call: 'leave' }

export const presence = ({ data, events }: TenantContext) => {
  const seen = new Map<number, Seen>(
    around.map(([id, status, age]) => [id, { id, status, lastActivityTimestamp: () => now() - age, device: 'web' }]),
  )
  const report = (userId: number, status: string, roomId?: number, calledAt = now()) => {
    const notice = { appId: data.appSettings.vapp_id, userId, type: status, timestamp: now(), device: 'web' }
    seen.set(userId, { id: userId, status, lastActivityTimestamp: notice.timestamp, device: 'web', roomId, calledAt })
    events.publish('userOnlineNotification', notice)
    return notice
  }
  /** A client that was closed can't tell that its member has left. */
  const isInCall = ({ status, calledAt = 0 }: Seen) => status === 'video_call' && now() - calledAt < CALL_SILENCE
  const countCall = (roomId: number) =>
    [...seen.values()].filter((member) => member.roomId === roomId && isInCall(member)).length
  let callEvents = 0
  const act = (userId: number, { action, meta: { roomId } = {} }: Activity) => {
    const notice = report(userId, statusOf[action] ?? action, action === 'end_video_call' ? undefined : roomId)
    const userAction = callActions[action]
    if (!userAction || !roomId) return notice
    const event = {
      id: ++callEvents,
      appId: notice.appId,
      roomId,
      userCount: countCall(roomId),
      userAction,
      actionUser: data.members.find(({ id }) => id === userId),
    }
    for (const memberId of roomOf(data, roomId)?.memberIds ?? [])
      events.publish('videoChatUpdated', { ...event, userId: memberId })
    return notice
  }

  return {
    getOnlineUsers: () => [...seen.values()],
    /** What somebody has chosen, or a call, holds while they move the mouse. */
    notifyUserIsOnline({ userId }: { userId: number }) {
      const { status = '', roomId, calledAt } = seen.get(userId) ?? {}
      return report(userId, ['away', 'busy', 'video_call'].includes(status) ? status : 'online', roomId, calledAt)
    },
    updateUserActivity: ({ userId, input }: { userId: number; input: Activity }) => act(userId, input),
    updateUsersActivity: ({ input }: { input: Activity & { userIds: number[] } }) =>
      input.userIds.map((userId) => act(userId, input)).at(-1),

    getRoomVideoCallUsersCount: ({ roomId }: { roomId: number }) => countCall(roomId),
    getRoomUsersCSV({ roomId }: { roomId: number }, { userId }: Caller) {
      const { memberIds } = findRoom(data, roomId, userId)
      const rows = data.members
        .filter(({ id }) => memberIds.includes(id))
        .map((member) => [member.displayName, emailFor(member, { data, userId })])
        .map((texts) => texts.map((text) => `"${text.replaceAll('"', '""')}"`).join(','))
      // at an address of its own: it says what this reader may know
      return store(
        data,
        { type: 'text/csv; charset=utf-8', content: ['Name,Email', ...rows].join('\n'), savedAs: 'members.csv' },
        '.csv',
      )
    },
  }
}
