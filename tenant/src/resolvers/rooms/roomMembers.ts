/*
 * Lets members join, leave and follow rooms, and lets owners decide who else belongs or owns. Most
 * resolvers come out of two wrappers with the same path: find the room for the caller, change it
 * in place through `roomMembership.ts`, and answer with `roomFor`, which then reads the new state.
 * Following a folder has a path of its own, since the room must first be found from the folder.
 */
import { pick, union, without } from 'es-toolkit'
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import type { Room } from '../../data/rooms.ts'
import { members } from '../members/members.ts'
import { findOwnRoom, findRoom, mayChangeRoom, tellMembers, tellMenu, tellMenusWith } from './roomAccess.ts'
import { folderFor, roomFor } from './roomFor.ts'
import {
  addMembers,
  belongsByGroup,
  followFolders,
  type Invited,
  invite,
  removeMember,
  setInHomefeed,
  setOwners,
  setSubscribed,
} from './roomMembership.ts'

type RoomArguments = { roomId: number }
type Input<Fields> = { input: RoomArguments & Fields }

/** Who belongs to a room, owns it, and hears of it. */
export const roomMembers = (tenant: TenantContext) => {
  const { data } = tenant
  const { getUserList } = members(tenant)

  /** Changes what the room is for the caller alone. */
  const changeOwn =
    (apply: (room: Room, userId: number) => void) =>
    ({ roomId }: RoomArguments, { userId }: Caller) => {
      const room = findRoom(data, roomId, userId)
      apply(room, userId)
      return roomFor(data, room, userId)
    }
  /** Changes who belongs to the room, for its owners. */
  const changeMembers =
    <Fields>(apply: (room: Room, input: Fields) => void) =>
    ({ input }: Input<Fields>, { userId }: Caller) => {
      const room = findOwnRoom(data, input.roomId, userId)
      // Kept to compare by reference later: `addMembers` and `removeMember` assign a new array,
      // while `setOwners` leaves this one alone, so a mere change of owner tells no menus. Pushing
      // into the array would go unnoticed. The union reaches those who left too: from [1, 2, 3] to
      // [1, 2], all three are told.
      const { memberIds } = room
      apply(room, input)
      tellMembers(tenant, room.id)
      // which lists the rooms of each member
      if (room.memberIds !== memberIds) tellMenusWith(tenant, room, union(memberIds, room.memberIds))
      return roomFor(data, room, userId)
    }
  // Must run before `removeMember`, so that a refusal leaves the room as it was.
  function checkWithoutGroup(room: Room, userId: number) {
    if (belongsByGroup(data, room, userId)) throw new GraphQLError('This member belongs to the room by a group')
  }

  const subscribeToFolder =
    (isSubscribed: boolean) =>
    ({ folderId }: { folderId: number }, { userId }: Caller) => {
      const room = data.rooms.find(({ folders }) => folders.some(({ id }) => id === folderId))
      // For a folder that no room has, 0 goes to `findRoom`, which is left to refuse it; the `!`
      // marks below count on that.
      const { folders } = findRoom(data, room?.id ?? 0, userId)
      const folder = folders.find(({ id }) => id === folderId)!
      // Taking the member out first prevents duplicates: when 3 subscribes again, [3, 5] becomes
      // [5, 3].
      folder.subscriberIds = [...without(folder.subscriberIds, userId), ...(isSubscribed ? [userId] : [])]
      // The room's own subscribers are those common to all folders, so leaving one folder also
      // ends the subscription to the room.
      followFolders(room!)
      return folderFor(data, folder, userId)
    }
  const showInHomefeed = (isShown: boolean) =>
    changeOwn((room, userId) => {
      // Blocks showing as well as hiding, before anything is changed.
      if (room.typeSpecificProps?.roomSettings?.doNotHideFromHomefeed)
        throw new GraphQLError('Administrators decide for everybody whether home feeds show this room')
      setInHomefeed(data, room, [userId], isShown)
    })

  return {
    joinRoom: changeOwn((room, userId) => {
      // Joining twice adds nobody, as `addMembers` takes only ids that are not yet in the room.
      addMembers(data, room, [userId])
      tellMembers(tenant, room.id)
      tellMenu(tenant, userId)
    }),
    leaveRoom: changeOwn((room, userId) => {
      // Whoever may change the room passes this lock, but still has to pass the check for groups
      // below.
      if (room.typeSpecificProps?.roomSettings?.doNotAllowLeaving && !mayChangeRoom(data, room, userId))
        throw new GraphQLError('Members stay in this room')
      checkWithoutGroup(room, userId)
      removeMember(data, room, userId)
      tellMembers(tenant, room.id)
      tellMenu(tenant, userId)
    }),
    subscribeToRoom: changeOwn((room, userId) => setSubscribed(room, [userId], true)),
    unsubscribeFromRoom: changeOwn((room, userId) => setSubscribed(room, [userId], false)),
    subscribeToFolder: subscribeToFolder(true),
    unsubscribeFromFolder: subscribeToFolder(false),
    setShowRoomPostsInHomefeed: showInHomefeed(true),
    setHideRoomPostsFromHomefeed: showInHomefeed(false),

    addRoomMembers(given: Input<Invited>, caller: Caller) {
      // The room that the wrapper returns is dropped, because this resolver answers with the list
      // of users, read after the invitation.
      changeMembers<Invited>((room, entities) => invite(data, room, entities))(given, caller)
      return getUserList({ input: { id: given.input.roomId } }, caller)
    },
    addMembersToRoom: changeMembers<{ userIds: number[] }>((room, { userIds }) => addMembers(data, room, userIds)),
    removeMemberFromRoom: changeMembers<{ userId: number }>((room, { userId }) => {
      checkWithoutGroup(room, userId)
      removeMember(data, room, userId)
    }),
    setMemberAsRoomOwner: changeMembers<{ userId: number; isAdmin: boolean }>((room, { userId, isAdmin }) => {
      // Only taking ownership away is checked, and `pick` leaves `groupIds` out: a member of group
      // 2 is refused if `ownerGroupIds` holds 2, but not if only `groupIds` does.
      if (!isAdmin && belongsByGroup(data, pick(room, ['ownerGroupIds']), userId))
        throw new GraphQLError('This member owns the room by a group')
      setOwners(room, [userId], isAdmin)
    }),
  }
}
