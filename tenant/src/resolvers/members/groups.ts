/*
 * Answers queries about groups and what belongs to them: members, rooms and plugins. Access is
 * settled first, either by an administrator check or by findSeen, which lets owners of a linked
 * room in too. Then the lists are narrowed by the search text and cut into pages by pageOf. Where
 * groups themselves are listed, only those on the page go through groupFor, which searches
 * members, rooms and plugins for each of them.
 */
import { orderBy } from 'es-toolkit'
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import { sendMail } from '../../mails.ts'
import { checkAccount, isAdministrator } from '../accountRights.ts'
import { pageOf } from '../pageOf.ts'
import { maySeeRoom } from '../rooms/roomAccess.ts'
import { findGroup, groupFor, maySeeGroup, pluginsOf, roomsOf } from './groupAccess.ts'
import { isCalled } from './members.ts'

type List<Input> = { input: Input & { searchValue?: string; cursor?: { page?: number } } }
type OfGroup = List<{ groupId: number }>
type OfRoom = List<{ roomId: number }>
type Report = { input: { groupId: number; email: string } }
type All = List<{ sortBy?: string; groupTypes?: string[] }>

/**
 * Takes anything with a name, so it serves groups, rooms and, with a small wrapper, plugins. A
 * blank text fits all.
 */
const isNamed =
  (text = '') =>
  ({ name }: { name: string }) =>
    name.toLowerCase().includes(text.trim().toLowerCase())

/** `groupNameSort:asc` and the like. */
function sorted<Entry extends { id: number; name: string }>(groups: Entry[], sortBy = 'groupId:desc') {
  // 'groupNameSort:asc' sorts by name without regard to case, and any other field sorts by id. A
  // field without an order, such as 'groupId', goes upwards, while no sortBy at all puts the
  // highest id first.
  const [field, order = 'asc'] = sortBy.split(':')
  const key = field === 'groupNameSort' ? ({ name }: Entry) => name.toLowerCase() : ({ id }: Entry) => id
  return orderBy(groups, [key], [order as 'asc' | 'desc'])
}

export const groups = (tenant: TenantContext) => {
  const { data } = tenant
  const checkAdministrator = (userId: number) => checkAccount(data, userId, userId, 'team')
  // An unknown group fails in findGroup, before rights are looked at, so the two cases give
  // different errors.
  function findSeen(groupId: number, userId: number) {
    const group = findGroup(data, groupId)
    if (!maySeeGroup(data, group, userId)) throw new GraphQLError('Only administrators can read this group')
    return group
  }
  return {
    getGroup: ({ id }: { id: number }, { userId }: Caller) => groupFor(data, findSeen(id, userId)),
    getGroups({ input: { searchValue, sortBy, groupTypes, cursor: from } }: All, { userId }: Caller) {
      checkAdministrator(userId)
      // Clients may write this type with an underscore, while groups are stored with
      // 'userAttributes'.
      const types = groupTypes?.map((type) => type.replace('user_attributes', 'userAttributes'))
      // Leaving out groupTypes keeps all types, but an empty list keeps none.
      const found = data.groups.filter(isNamed(searchValue)).filter(({ type }) => !types || types.includes(type))
      const { entries, cursor } = pageOf(sorted(found, sortBy), { cursor: from })
      return { groups: entries.map((group) => groupFor(data, group)), cursor }
    },
    /** Nothing for those who may read no groups. */
    getGroupsByRoomId({ input: { roomId, searchValue, cursor: from } }: OfRoom, { userId }: Caller) {
      const room = data.rooms.find((each) => each.id === roomId && maySeeRoom(data, each, userId))
      const isSeen = room && (room.ownerIds.includes(userId) || isAdministrator(data, userId, 'team'))
      // The room is compared by identity, which works because roomsOf filters the same data.rooms
      // that it was found in.
      const linked = isSeen ? data.groups.filter((group) => roomsOf(data, group).includes(room)) : []
      const { entries, cursor } = pageOf(linked.filter(isNamed(searchValue)), { cursor: from })
      return { groups: entries.map((group) => groupFor(data, group)), cursor }
    },
    getGroupMembers({ input: { groupId, searchValue, cursor: from } }: OfGroup, { userId }: Caller) {
      // Called only for its errors. Without it anybody could list the members of a group.
      findSeen(groupId, userId)
      const found = data.members
        .filter(({ groupIds }) => groupIds.includes(groupId))
        .filter(isCalled(searchValue, { data, userId }))
      const { entries, cursor } = pageOf(found, { cursor: from })
      return { members: entries, cursor }
    },
    getGroupRooms({ input: { groupId, searchValue, cursor: from } }: OfGroup, { userId }: Caller) {
      const rooms = roomsOf(data, findSeen(groupId, userId)).filter(isNamed(searchValue))
      const { entries, cursor } = pageOf(rooms, { cursor: from })
      return { rooms: entries, cursor }
    },
    getGroupPlugins({ input: { groupId, searchValue, cursor: from } }: OfGroup, { userId }: Caller) {
      // Plugins have a label in place of a name, so it is handed over as one.
      const found = pluginsOf(data, findSeen(groupId, userId)).filter(({ label }) =>
        isNamed(searchValue)({ name: label }),
      )
      const { entries, cursor } = pageOf(found, { cursor: from })
      const plugins = entries.map(({ id, type, label, typeSpecificProps }) => {
        // Object() turns null or undefined into an empty object, so a plugin without these
        // properties gets undefined for both icons and doesn't throw.
        const { svgIcon, iconUrl } = Object(typeSpecificProps)
        return { id, type, label, value: label, iconName: svgIcon?.name, iconUrl }
      })
      return { plugins, cursor }
    },
    getGroupReport({ input: { groupId, email } }: Report, { userId }: Caller) {
      checkAdministrator(userId)
      // The name is looked up before sendMail is called, so no mail goes out for an unknown group.
      sendMail(tenant, { kind: 'report', to: email, name: findGroup(data, groupId).name })
      return true
    },
  }
}
