import type { Caller, TenantContext } from '../context.ts'
import { isChat } from '../data/chats.ts'
import type { Post } from '../data/posts.ts'
import type { Room } from '../data/rooms.ts'
import { roomTemplates } from '../data/roomTemplates.ts'
import { pageOf } from './pageOf.ts'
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

  function roomsOf(userId: number, type?: string): Pick<Room, 'id' | 'name' | 'ownerIds'>[] {
    if (type === 'sharedChats')
      return data.chats.filter(isIn(userId)).map((chat) => ({ ...chat, name: chatNameFor(data, chat, userId) }))
    const isCourse = (post: Post) => post.formType === 'training' && post.typeSpecificProps?.status === 'Completed'
    const withCourses = data.posts.filter(isCourse).map(({ roomId }) => roomId)
    return data.rooms.filter(isIn(userId)).filter(({ id }) => type !== 'completedCourses' || withCourses.includes(id))
  }

  return {
    getRoom({ roomId }: { roomId: number }, { userId }: Caller) {
      const room = roomOf(data, roomId)
      if (room && isChat(room)) findChat(data, roomId, userId)
      return room && maySeeRoom(data, room, userId) ? roomFor(data, room, userId) : null
    },
    getRooms: (_: unknown, { userId }: Caller) =>
      data.rooms.filter(isIn(userId)).map((room) => roomFor(data, room, userId)),
    getAllRooms: (_: unknown, { userId }: Caller) =>
      data.rooms.filter((room) => maySeeRoom(data, room, userId)).map((room) => roomFor(data, room, userId)),
    getRoomList({ input: { id: userId, type, ...wanted } }: RoomList) {
      const { entries, cursor } = pageOf(roomsOf(userId, type), wanted)
      const roomList = entries.map((room) => ({
        ...room,
        roomUser: { id: userId, isAdmin: room.ownerIds.includes(userId) },
      }))
      return { roomList, cursor }
    },
    getRoomTemplates: roomTemplates,
  }
}
