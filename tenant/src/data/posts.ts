import type { Room } from './rooms.ts'

export interface Readable {
  id: number
  likedBy: number[]
  /** In the order in which they came, the latest first; times in Unix seconds. */
  views: { userId: number; timestamp: number; sinceEdit: boolean }[]
}
export interface Post extends Readable {
  roomId: number
  /** The author. */
  userId: number
  formType: string
  deleted: boolean
  comments: Readable[]
}

const view = (userId: number, sinceEdit = true) => ({ userId, timestamp: 1_766_000_000 - 60 * userId, sinceEdit })

/** One post that half of its room has read, two of them before its last edit, and a comment that nobody has seen. */
export const createPosts = ([room]: Room[]): Post[] => [
  {
    id: 1,
    roomId: room!.id,
    userId: 2,
    formType: 'post',
    deleted: false,
    likedBy: [2, 5],
    views: [view(1), view(2), view(3), view(4), view(5, false), view(6, false)],
    comments: [{ id: 1, likedBy: [], views: [] }],
  },
]
