/*
 * Lists the groups of a room and the members of a group, page by page. Rooms and counts aren't
 * stored with a group: groupFor works them out from the rooms and members at each call, so they
 * follow any change there. Both lists are filtered before pageOf cuts them, so pages hold matches
 * alone.
 */
import type { Caller, TenantContext } from '../context.ts'
import { isCalled } from './members.ts'
import { pageOf } from './pageOf.ts'
import { mayChangeRoom } from './roomAccess.ts'

interface GroupList {
  input: { roomId: number; searchValue?: string; cursor?: { page?: number } }
}
interface MemberList {
  input: { groupId: number; searchValue?: string; cursor?: { page?: number } }
}

export const groups = ({ data }: TenantContext) => {
  const groupFor = (group: (typeof data.groups)[number]) => {
    const ownedRooms = data.rooms.filter(({ ownerGroupIds }) => ownerGroupIds?.includes(group.id))
    // Owning a room counts as belonging to it. A room that names the group in both lists still
    // appears once, and adds one to roomCount.
    const rooms = data.rooms.filter((room) => ownedRooms.includes(room) || room.groupIds?.includes(group.id))
    return {
      ...group,
      appId: data.appSettings.vapp_id,
      rooms: rooms.map(({ id }) => id),
      roomCount: rooms.length,
      ownerRooms: ownedRooms.map(({ id }) => id),
      memberCount: data.members.filter(({ groupIds }) => groupIds.includes(group.id)).length,
    }
  }
  return {
    /** Nothing for those who don't own the room. */
    getGroupsByRoomId({ input: { roomId, searchValue = '', cursor: from } }: GroupList, { userId }: Caller) {
      const room = data.rooms.find(({ id }) => id === roomId)
      // Undefined for an unknown room, which therefore gives an empty list just as a room of
      // others does, and no error.
      const isOwner = room && mayChangeRoom(data, room, userId)
      const found = data.groups
        .map(groupFor)
        .filter(
          ({ name, rooms }) =>
            isOwner && rooms.includes(roomId) && name.toLowerCase().includes(searchValue.trim().toLowerCase()),
        )
      const { entries, cursor } = pageOf(found, { cursor: from })
      return { groups: entries, cursor }
    },
    getGroupMembers({ input: { groupId, searchValue, cursor: from } }: MemberList, { userId }: Caller) {
      const found = data.members
        .filter(({ groupIds }) => groupIds.includes(groupId))
        .filter(isCalled(searchValue, { data, userId }))
      const { entries, cursor } = pageOf(found, { cursor: from })
      return { members: entries, cursor }
    },
  }
}
