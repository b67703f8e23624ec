import type { Caller, TenantContext } from '../context.ts'
import type { Room } from '../data/rooms.ts'

type RoomArguments = { roomId: number }

export const rooms = ({ data }: TenantContext) => {
  const membersOf = (ids: number[]) => data.members.filter(({ id }) => ids.includes(id))

  /** The room as one member sees it; nothing for a room that doesn't exist. */
  const seenBy = (userId: number, room: Room | undefined) =>
    room && {
      typeSpecificProps: {},
      isPrivate: false,
      showPostsInHomefeed: true,
      ...room,
      isSubscribed: room.subscriberIds.includes(userId),
      isMember: room.memberIds.includes(userId),
      admins: membersOf(room.ownerIds),
      members: membersOf(room.memberIds).map((member) => ({
        ...member,
        isRoomAdmin: room.ownerIds.includes(member.id),
      })),
      totalMembers: room.memberIds.length,
      folders: room.folders.map(({ subscriberIds, ...folder }) => ({
        ...folder,
        subscribed: subscriberIds.includes(userId),
        form: { id: 3, type: 'post' },
        typeSpecificProps: {},
      })),
    }

  const find = (roomId: number) => data.rooms.find(({ id }) => id === roomId)
  const subscribe =
    (on: boolean) =>
    ({ roomId }: RoomArguments, { userId }: Caller) => {
      const room = find(roomId)
      for (const each of room ? [room, ...room.folders] : [])
        each.subscriberIds = [...each.subscriberIds.filter((id) => id !== userId), ...(on ? [userId] : [])]
      return seenBy(userId, room)
    }

  return {
    getRoom: ({ roomId }: RoomArguments, { userId }: Caller) => seenBy(userId, find(roomId)),
    subscribeToRoom: subscribe(true),
    unsubscribeFromRoom: subscribe(false),
  }
}
