/*
 * Answers queries about members from the records in `data`, without changing them. Simple lookups
 * go through `find` and yield undefined for an unknown id, whereas the searches filter the whole
 * list and then cut out a page. Both searches use `isCalled`, which matches against what the
 * caller may see. The report asks for administrator rights first, and its CSV variant answers by
 * mail.
 */
import type { Caller, TenantContext } from '../../context.ts'
import type { Member } from '../../data/members.ts'
import { sendMail } from '../../mails.ts'
import { checkAccount } from '../accountRights.ts'
import { pageOf } from '../pageOf.ts'
import { maySeeRoom } from '../rooms/roomAccess.ts'
import { memberEntity } from '../search/search.ts'
import { hasAddress } from './memberCalled.ts'
import { emailFor, type Reader } from './seenMember.ts'

type MemberArguments = { userId: number }
interface RoomList {
  input: { id: number; filters?: { searchValue?: string }; pageSize?: number; cursor?: { page?: number } }
}
interface Report {
  input: { searchValue?: string; cursor?: { page?: number }; take?: number }
}

/** Whether the text is part of what the reader sees of a member: what is hidden can't be guessed letter by letter. */
export const isCalled =
  (text = '', reader: Reader) =>
  (member: Member) =>
    `${member.displayName} ${emailFor(member, reader)}`.toLowerCase().includes(text.trim().toLowerCase())

export const members = (tenant: TenantContext) => {
  const { data } = tenant
  // Doesn't throw for an unknown id, hence the optional chaining and defaults where it is used.
  const find = (userId: number) => data.members.find(({ id }) => id === userId)

  return {
    getMySettings: (_: unknown, { userId }: Caller) => find(userId),
    getMemberProfile: ({ userId }: MemberArguments) => find(userId),
    // Gives the members listed in the caller's `actsAsIds`, not the managers that
    // `getUserOrgCharts` reads from `managerIds`.
    getManagers: (_: unknown, { userId }: Caller) => find(userId)?.actsAsIds.map(find),
    getUserAuthType: ({ userId }: MemberArguments) => find(userId)?.authType ?? 'local',
    getUserClientSettings: ({ userId }: Partial<MemberArguments>, caller: Caller) =>
      find(userId ?? caller.userId)?.clientSettings,
    getUserNotificationSettings: ({ userId }: MemberArguments, caller: Caller) =>
      checkAccount(data, caller.userId, userId).notificationSettings,
    // Only the link to the manager is stored, so reports are found by searching for it. If member
    // 7 has `managerIds` [3], asking for 3 lists 7 among the reports.
    getUserOrgCharts: ({ userId }: MemberArguments) => ({
      id: userId,
      directManagerUsers: find(userId)?.managerIds.map(find) ?? [],
      directReportUsers: data.members.filter(({ managerIds }) => managerIds.includes(userId)),
    }),

    getUserList({ input: { id: roomId, filters, ...wanted } }: RoomList, { userId }: Caller) {
      // A room that the caller may not see is treated like one that doesn't exist: `room` is
      // undefined, no member passes the filter and the list is empty.
      const room = [...data.rooms, ...data.chats].find((each) => each.id === roomId && maySeeRoom(data, each, userId))
      const found = data.members
        .filter(({ id }) => room?.memberIds.includes(id))
        .filter(isCalled(filters?.searchValue, { data, userId }))
      const { entries, cursor } = pageOf(found, wanted)
      // The flag is true for this room alone, so it goes on copies and not on the shared records.
      const userList = entries.map((member) => ({ ...member, isRoomAdmin: room?.ownerIds.includes(member.id) }))
      return { userList, cursor }
    },

    // Without a status all matches are returned. 'disabled' keeps the disabled ones, and any other
    // word the enabled ones.
    getUsersByEmails: ({ input }: { input: { emails: string[]; userStatus?: string } }) =>
      data.members
        .filter((member) => input.emails.some((email) => hasAddress(member, email)))
        .filter(({ disabled }) => !input.userStatus || disabled === (input.userStatus === 'disabled')),
    // The ids are one text parted by commas, without spaces: "4,9" finds both, "4, 9" just the
    // first. The result follows the order of the member list.
    getUsersInfoByIds: ({ userIds }: { userIds: string }) =>
      data.members.filter(({ id }) => userIds.split(',').includes(String(id))).map(memberEntity),

    getAppMemberDetails({ input: { searchValue, take, cursor: from } }: Report, { userId }: Caller) {
      // The caller's own id is passed twice, since this is about their level and not about another
      // account.
      checkAccount(data, userId, userId, 'team')
      const found = data.members.filter(isCalled(searchValue, { data, userId }))
      const start = from?.page ?? 0 // unlike in other lists it counts rows
      // A `page` of 200 with a `take` of 50 gives the rows 200 to 249. Past the end the slice is
      // empty.
      const entries = found.slice(start, start + (take ?? 100))
      // With mail on and push off, `canGetEmail` is 'Email', `canGetPush` is empty and `pushOff`
      // is true.
      const memberDetails = entries.map(({ notificationSettings: { globalEmail, globalPush }, ...member }) => ({
        ...member,
        name: member.displayName,
        canGetEmail: globalEmail ? (globalPush ? 'Both' : 'Email') : '',
        canGetPush: globalPush ? (globalEmail ? 'Both' : 'Push') : '',
        hasMobile: member.id % 2 === 0,
        pushOff: !globalPush,
      }))
      // Counts all matches before the cut, so that a reader knows how many rows are left.
      return { memberDetails, totalMembers: found.length }
    },
    getAppMemberDetailsCSV({ email }: { email: string }, { userId }: Caller) {
      checkAccount(data, userId, userId, 'team')
      sendMail(tenant, { kind: 'report', to: email, name: 'Members' })
      return true
    },
  }
}
