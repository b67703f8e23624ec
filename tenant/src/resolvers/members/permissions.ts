/*
 * Gives members a level, groups and rooms in one go. Both resolvers first check the whole input
 * and turn ids into rooms, then hand the outcome to `give`, which writes to the records and
 * informs those concerned. That order matters: nothing is undone if an error comes up halfway.
 * Invitations also create accounts for unknown addresses and send them a link.
 */
import { randomUUID } from 'node:crypto'
import { union } from 'es-toolkit'
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import { addMember } from '../../data/accounts.ts'
import { isChat } from '../../data/chats.ts'
import type { Member } from '../../data/members.ts'
import type { Room } from '../../data/rooms.ts'
import { createResetLink, sendMail } from '../../mails.ts'
import { checkAccount, findMember, isAdministrator, isAtLeast } from '../accountRights.ts'
import { findOwnRoom, findRoom, tellMembers, tellMenu } from '../rooms/roomAccess.ts'
import { addMembers, setOwners } from '../rooms/roomMembership.ts'
import { findLocalGroup } from './groupAccess.ts'
import { hasAddress } from './memberCalled.ts'

/**
 * Expects rooms that were found and checked before, since `give` asks for no rights itself.
 */
interface Permissions {
  level?: Member['adminLevel']
  groupIds: number[]
  rooms: { room: Room; isOwner?: boolean }[]
}
interface Copy {
  fromUserId: number
  toUserId: number
  accountRole?: Member['adminLevel']
  groupIds?: number[]
  rooms?: { id: number; isAdmin?: boolean }[]
}
interface Invitee {
  email: string
  firstName?: string
  lastName?: string
  accountRole?: Member['adminLevel']
  isRoomOwner?: boolean
}
interface Invitations {
  inviteUsers: Invitee[]
  roomIds?: number[]
  groupIds?: number[]
}

/** What members are given all at once: as a copy of somebody else's rights, or by an invitation. */
export const permissions = (tenant: TenantContext) => {
  const { data } = tenant

  // A missing level counts as 'none' and takes no right of its own.
  function checkLevel(callerId: number, level: Member['adminLevel'] = 'none') {
    if (level === 'super') throw new GraphQLError('Nobody can be made a super administrator here')
    if (level !== 'none') checkAccount(data, callerId, callerId, 'app')
  }
  function checkGroups(callerId: number, groupIds: number[]) {
    // All groups are looked up before the loop starts, so an unknown one fails ahead of the
    // question of rights. An empty list passes for everybody.
    for (const { name } of groupIds.map((id) => findLocalGroup(data, id)))
      if (!isAdministrator(data, callerId, 'team'))
        throw new GraphQLError(`Only administrators can add people to "${name}"`)
  }
  function checkRoom(room: Room) {
    // Chats get the same answer as rooms that don't exist.
    if (isChat(room)) throw new GraphQLError('There is no such room')
    return room
  }

  /** Only adds: whatever the member has stays. */
  function give(member: Member, { level = 'none', groupIds, rooms }: Permissions) {
    // A member who has this level or a higher one keeps it, so a copy or an invitation can't
    // demote anybody.
    if (!isAtLeast(member, level)) member.adminLevel = level
    // Ids that are in both lists appear once: [2, 5] and [5, 7] give [2, 5, 7].
    member.groupIds = union(member.groupIds, groupIds)
    for (const { room, isOwner } of rooms) {
      addMembers(data, room, [member.id])
      // Without the flag nothing happens here, so an owner who is given the room again remains
      // one.
      if (isOwner) setOwners(room, [member.id], true)
      tellMembers(tenant, room.id)
    }
    // Sent once, after all rooms are in place.
    tellMenu(tenant, member.id)
  }

  function createAccount({ email, firstName = '', lastName = '' }: Invitee) {
    // Without names, the part of the address before the @ serves as the name.
    const displayName = `${firstName} ${lastName}`.trim() || email.split('@')[0]!
    // The random password isn't passed on to anybody here; the invited get in by the link in their
    // mail.
    const account = { displayName, firstName, lastName, username: email, email, password: randomUUID() }
    return addMember(data, { ...account, adminLevel: 'none', isInvited: true })
  }

  return {
    copyUserPermissions({ input }: { input: Copy }, { userId }: Caller) {
      const { fromUserId, toUserId, accountRole, groupIds = [], rooms = [] } = input
      checkAccount(data, userId, userId, 'app')
      // The source just has to exist. What is given comes from the input and isn't read from this
      // member.
      findMember(data, fromUserId)
      const member = checkAccount(data, userId, toUserId)
      checkLevel(userId, accountRole)
      checkGroups(userId, groupIds)
      // Rooms are looked up with the caller's id, and all of them before `give` starts, so one bad
      // id means that nothing is copied.
      const given = rooms.map(({ id, isAdmin }) => ({ room: checkRoom(findRoom(data, id, userId)), isOwner: isAdmin }))
      give(member, { level: accountRole, groupIds, rooms: given })
      return true
    },

    /**
     * Who has an account already gets the rooms and groups without a mail, and who is disabled gets nothing: an
     * invitation reopens no account.
     */
    sendUserInvites({ input }: { input: Invitations }, { userId }: Caller) {
      const { inviteUsers, roomIds = [], groupIds = [] } = input
      checkGroups(userId, groupIds)
      const rooms = roomIds.map((id) => checkRoom(findOwnRoom(data, id, userId)))
      // A loop of its own, so that a bad address in third place stops the call before the first
      // account is created.
      for (const { email, accountRole } of inviteUsers) {
        // A rough test of the form: some characters, an @ and some more, with no blanks.
        if (!/^\S+@\S+$/.test(email)) throw new GraphQLError(`"${email}" is no address`)
        checkLevel(userId, accountRole)
      }
      for (const invitee of inviteUsers) {
        const { email, accountRole: level, isRoomOwner: isOwner } = invitee
        const member = data.members.find((each) => hasAddress(each, email)) ?? createAccount(invitee)
        if (member.disabled) continue
        give(member, { level, groupIds, rooms: rooms.map((room) => ({ room, isOwner })) })
        // `createAccount` sets this flag, so new accounts go on to the mail. An older account that
        // still has it is sent another link.
        if (!member.isInvited) continue
        const link = createResetLink(tenant, member, email)
        sendMail(tenant, { kind: 'invitation', to: email, link, rooms: rooms.map(({ name }) => name) })
      }
      return true
    },
  }
}
