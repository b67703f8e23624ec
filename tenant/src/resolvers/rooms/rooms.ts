/*
 * Answers queries for a single room, for lists of rooms, and for the rooms, events and courses on
 * a member's profile. Two people matter throughout: the member who is asked about, whose
 * memberships and achievements count, and the reader, whose rights decide what is shown. `roomsOf`
 * combines the two for both the paged list and the profile, while the other queries concern the
 * caller alone and answer with `roomFor`.
 */
import type { Caller, TenantContext } from '../../context.ts'
import { isChat } from '../../data/chats.ts'
import { timesOf } from '../../data/eventTimes.ts'
import type { Room } from '../../data/rooms.ts'
import { roomTemplates } from '../../data/roomTemplates.ts'
import { pageOf } from '../pageOf.ts'
import { hasCompleted, isCurrent, maySee } from '../posts/postAccess.ts'
import { hasAttended } from '../posts/postAnswers.ts'
import { chatNameFor, findChat, maySeeRoom, roomOf } from './roomAccess.ts'
import { roomFor } from './roomFor.ts'

interface RoomList {
  input: { id: number; type?: string; pageSize?: number; cursor?: { page?: number } }
}

export const rooms = ({ data }: TenantContext) => {
  const isIn =
    (userId: number) =>
    ({ memberIds }: Pick<Room, 'memberIds'>) =>
      memberIds.includes(userId)

  /** The rooms of a member, or the chats, that the reader may see. */
  function roomsOf(memberId: number, readerId: number, type?: string): Pick<Room, 'id' | 'name' | 'ownerIds'>[] {
    // Both conditions must hold: if the member is in rooms 1 and 2 and the reader may see 2 and 3,
    // only 2 is listed.
    const isShown = (room: Room) => isIn(memberId)(room) && maySeeRoom(data, room, readerId)
    if (type === 'sharedChats')
      return data.chats.filter(isShown).map((chat) => ({ ...chat, name: chatNameFor(data, chat, readerId) }))
    const rooms = data.rooms.filter(isShown)
    // Any other type, or none, gives all the shared rooms.
    if (type !== 'completedCourses') return rooms
    // Completion is that of the member, not of the reader. The set makes a room with several
    // completed courses appear once, and filtering `rooms` keeps out those that the reader may not
    // see.
    const done = data.posts.filter((post) => hasCompleted(data, post, memberId))
    const withCourses = new Set(done.map(({ roomId }) => roomId))
    return rooms.filter(({ id }) => withCourses.has(id))
  }
  const reportOf = ({ id, name }: Pick<Room, 'id' | 'name'>) => ({ loop_id: id, name })

  return {
    getRoom({ roomId }: { roomId: number }, { userId }: Caller) {
      const room = roomOf(data, roomId)
      // The result isn't used, so only a throw from `findChat` can stop the caller here; an
      // unknown or hidden room gives null instead.
      if (room && isChat(room)) findChat(data, roomId, userId)
      return room && maySeeRoom(data, room, userId) ? roomFor(data, room, userId) : null
    },
    getRooms: (_: unknown, { userId }: Caller) =>
      data.rooms.filter(isIn(userId)).map((room) => roomFor(data, room, userId)),
    // May include rooms that the caller hasn't joined; `isMember` on each tells them apart.
    getAllRooms: (_: unknown, { userId }: Caller) =>
      data.rooms.filter((room) => maySeeRoom(data, room, userId)).map((room) => roomFor(data, room, userId)),
    getRoomList({ input: { id: memberId, type, ...wanted } }: RoomList, { userId }: Caller) {
      const { entries, cursor } = pageOf(roomsOf(memberId, userId, type), wanted)
      // `isAdmin` is about the member whose rooms are listed, not about the caller.
      const roomList = entries.map((room) => ({
        ...room,
        roomUser: { id: memberId, isAdmin: room.ownerIds.includes(memberId) },
      }))
      return { roomList, cursor }
    },
    // Attendance is checked for the member but access to the post for the reader, so swapping the
    // two ids would show the wrong events.
    getProfileReport: ({ userId: memberId }: { userId: number }, { userId }: Caller) => ({
      sharedRooms: roomsOf(memberId, userId).map(reportOf),
      attendedEvents: data.posts
        .filter((post) => isCurrent(post) && hasAttended(post, memberId) && maySee(data, post, userId))
        .map((post) => ({
          title: post.content.title,
          start_datetime: timesOf(post)?.start_datetime,
          post_id: post.id,
          loop_id: post.roomId,
          loop_name: roomOf(data, post.roomId)?.name,
          alt_post_id: post.content.form.alt_post_id?.value,
        })),
      completedCourses: roomsOf(memberId, userId, 'completedCourses').map(reportOf),
    }),
    getRoomTemplates: roomTemplates,
  }
}
