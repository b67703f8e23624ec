import type { Room } from './rooms.ts'

export interface Notification {
  /** Whom it is for. */
  memberId: number
  /** The post that it is about. */
  id: number
  title: string
  roomId: number
  folderId: number
  /** Who caused it. */
  userId: number
  type: string
  read: boolean
  reason: string
  /** Unix seconds. */
  timestamp: number
  message?: string
}

const kinds = [
  { type: 'mentioned', reason: 'mentioned you' },
  { type: 'replied_to_post', reason: 'commented on your post' },
  { type: 'following_post', reason: 'commented on a post that you follow' },
  { type: 'like', reason: 'likes your post' },
]
const titles = ['New timetable', 'Harbour closed on Friday', 'Who takes the late shift?', 'Photos of the summer party']

/** More than a page of them for the first member, of which the latest three are unread. */
export const createNotifications = ([room]: Room[]): Notification[] =>
  Array.from({ length: 40 }, (_, index) => ({
    memberId: 1,
    id: 100 - index,
    title: titles[index % titles.length]!,
    roomId: room!.id,
    folderId: 1,
    userId: 2 + (index % 5),
    ...kinds[index % kinds.length]!,
    read: index > 2,
    timestamp: 1_766_000_000 - 3600 * index,
  }))
