/*
 * Creates, changes, copies and deletes groups, and links them to rooms. Resolvers wrapped in
 * change share one path: check the rights, apply the change, let settleGroups bring members and
 * rooms into line and tell clients, then answer with the group's record. Input is checked before
 * add is called, because add puts the new group into the data at once. Adding links goes through
 * link instead, which answers true.
 */
import { without } from 'es-toolkit'
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import { createGroup, type Group } from '../../data/groups.ts'
import { checkAccount, findMember, isAtLeast } from '../accountRights.ts'
import { findRoom } from '../rooms/roomAccess.ts'
import { linkGroups, unlinkGroups } from '../rooms/roomMembership.ts'
import { findGroup, groupFor } from './groupAccess.ts'
import { settleGroups, tellGroup } from './groupMembership.ts'

interface Written {
  type: Group['type']
  name: string
  sync?: { syncSettingId?: number; groupDN?: string; isOUGroup?: boolean }
  userAttributes?: { name: string; value: string }[]
}
interface Copy {
  groupId: number
  name: string
  cloneDetails: Partial<Record<'all' | 'settings' | 'rooms' | 'members', boolean>>
}
type RoomLinks = { roomId: number; groupIds: number[]; roomOwners?: boolean }
type GroupLinks = { roomIds: number[]; groupId: number; roomOwners?: boolean }

export const groupChanges = (tenant: TenantContext) => {
  const { data } = tenant
  /** Makes a change for administrators, and answers with the group that it returns. */
  const change =
    <Arguments>(apply: (given: Arguments, caller: Caller) => Group) =>
    (given: Arguments, caller: Caller) => {
      // The order matters: nothing is applied before the check, and the record is built after
      // settling, so that its counts include members who have just joined or left.
      checkAccount(data, caller.userId, caller.userId, 'team')
      const group = apply(given, caller)
      settleGroups(tenant)
      return groupFor(data, group)
    }
  function link(roomIds: number[], groupIds: number[], isOwner: boolean | undefined, userId: number) {
    checkAccount(data, userId, userId, 'team')
    // All rooms and groups are looked up before the first link is made, so one unknown id stops
    // the request with nothing changed.
    const rooms = roomIds.map((id) => findRoom(data, id, userId))
    for (const id of groupIds) findGroup(data, id)
    for (const room of rooms) linkGroups(room, groupIds, isOwner)
    return true
  }

  function add(name: string, type: Group['type']) {
    // Ids are counted from the groups that clients were told of, not from those that exist. Told
    // ids 3 and 8 give 9 even if 8 has been deleted, since deleteGroup tells of the group once
    // more and so keeps its key. This needs every new group to be told before the next is added,
    // which settleGroups does.
    const group = createGroup(Math.max(0, ...data.toldGroups.keys()) + 1, name, type)
    data.groups.push(group)
    return group
  }
  function checkName(name: string) {
    if (!name.trim()) throw new GraphQLError('A group needs a name')
  }
  // Guards updating, renaming, copying and deleting. Links to rooms use findGroup, so groups of
  // type 'system' can have those.
  function findOwn(groupId: number) {
    const group = findGroup(data, groupId)
    if (group.type === 'system') throw new GraphQLError('The tenant keeps this group itself')
    return group
  }
  function checkWritten({ name, type }: Written) {
    checkName(name)
    // Types don't bind what arrives at run time. 'system' isn't among the choices, so no client
    // can make or turn a group into one that findOwn then refuses.
    if (!['local', 'sync', 'userAttributes'].includes(type)) throw new GraphQLError('There is no such type of groups')
  }
  /** What is missing is dropped. */
  function write(group: Group, { type, name, sync, userAttributes }: Written) {
    // A sync group written without details, or with some of them, gets these defaults for the
    // rest.
    const { syncSettingId = 0, groupDN = '', isOUGroup = false } = sync ?? {}
    // Assigning undefined is what drops the settings of a former type. A rule's single value
    // becomes a list, 'Sales' to ['Sales'], which is the form that testOf reads.
    return Object.assign(group, {
      type,
      name,
      sync: type === 'sync' ? { syncSettingId, groupDN, isOUGroup } : undefined,
      userAttributes:
        type === 'userAttributes' ? userAttributes?.map((rule) => ({ ...rule, value: [rule.value] })) : undefined,
    })
  }

  return {
    createGroup: change(({ input }: { input: Written }) => {
      checkWritten(input)
      return write(add(input.name, input.type), input)
    }),
    updateGroup: change(({ input }: { input: Written & { groupId: number } }) => {
      checkWritten(input)
      return write(findOwn(input.groupId), input)
    }),
    renameGroup: change(({ input: { groupId, name } }: { input: { groupId: number; name: string } }) => {
      checkName(name)
      return Object.assign(findOwn(groupId), { name })
    }),
    /** The copy has its members by its rules, or gets those that were chosen by hand. */
    cloneGroup: change(({ input: { groupId, name, cloneDetails } }: { input: Copy }) => {
      checkName(name)
      const original = findOwn(groupId)
      const { all, settings, rooms, members } = cloneDetails
      // The copy takes the type of the original whatever cloneDetails says. Name and original are
      // checked above, so a refusal leaves no half-made group.
      const copy = add(name, original.type)
      // Cloned deeply, so that the two groups don't share the objects that hold their settings.
      if (all || settings)
        Object.assign(copy, structuredClone({ sync: original.sync, userAttributes: original.userAttributes }))
      // Ownership is tested first, so a room linked in both ways gets the copy as an owner group
      // only.
      if (all || rooms)
        for (const room of data.rooms)
          if (room.ownerGroupIds?.includes(groupId)) linkGroups(room, [copy.id], true)
          else if (room.groupIds?.includes(groupId)) linkGroups(room, [copy.id])
      // Only local groups keep members that were put in by hand. For the other types settleGroups
      // chooses them right afterwards and would take out those who don't fit.
      if ((all || members) && copy.type === 'local')
        for (const member of data.members)
          if (member.groupIds.includes(groupId)) member.groupIds = [...member.groupIds, copy.id]
      return copy
    }),
    deleteGroup: change(({ groupId }: { groupId: number }) => {
      const group = findOwn(groupId)
      // Group, memberships and links go before clients are told, so the last record shows no
      // members and no rooms.
      data.groups = without(data.groups, group)
      for (const member of data.members) member.groupIds = without(member.groupIds, groupId)
      for (const room of data.rooms) unlinkGroups(room, [groupId])
      data.toldGroups.delete(groupId) // though it may have been empty before
      // With the stored text gone, this publishes even if the record is the same as before. It
      // also stores the id again, which keeps add from reusing it.
      tellGroup(tenant, group)
      return group
    }),
    /** There is no index: everything is searched as it stands. */
    reindexGroups(_: unknown, { userId }: Caller) {
      if (!isAtLeast(findMember(data, userId), 'super')) throw new GraphQLError('Only super administrators can do this')
      return true
    },

    addRoomToGroups: ({ input: { roomId, groupIds, roomOwners } }: { input: RoomLinks }, { userId }: Caller) =>
      link([roomId], groupIds, roomOwners, userId),
    addRoomsToGroup: ({ input: { roomIds, groupId, roomOwners } }: { input: GroupLinks }, { userId }: Caller) =>
      link(roomIds, [groupId], roomOwners, userId),
    removeRoomFromGroup: change(
      ({ input: { roomId, groupId } }: { input: { roomId: number; groupId: number } }, { userId }) => {
        // Both the group and the room are found before anything is unlinked.
        const group = findGroup(data, groupId)
        unlinkGroups(findRoom(data, roomId, userId), [groupId])
        return group
      },
    ),
  }
}
