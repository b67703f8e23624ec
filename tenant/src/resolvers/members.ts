/*
 * Answers queries about members out of the tenant's data: profiles, settings, managers, and lists
 * that can be searched. Single members are looked up by id, and what is missing mostly gives
 * undefined or a default instead of an error. The two searched lists filter first and page
 * afterwards, so that a cursor counts matches and not all members. Where rights matter, the
 * caller's id goes into checkAccount, maySeeRoom or profileOf along with what was asked for.
 */
import type { Caller, TenantContext } from '../context.ts'
import type { Member } from '../data/members.ts'
import { checkAccount } from './accountRights.ts'
import { pageOf } from './pageOf.ts'
import { profileOf } from './profileOf.ts'
import { maySeeRoom } from './roomAccess.ts'
import { memberEntity } from './search.ts'

type MemberArguments = { userId: number }
interface RoomList {
  input: { id: number; filters?: { searchValue?: string }; pageSize?: number; cursor?: { page?: number } }
}
interface Report {
  input: { searchValue?: string; cursor?: { page?: number }; take?: number }
}

/**
 * A missing or blank text fits everybody, since every string includes the empty one. Name and
 * email are joined by a space, so "lee ann" finds an Ann Lee whose email starts with "ann".
 */
export const isCalled =
  (text = '') =>
  ({ displayName, email }: Member) =>
    `${displayName} ${email}`.toLowerCase().includes(text.trim().toLowerCase())

export const members = ({ data }: TenantContext) => {
  const find = (userId: number) => data.members.find(({ id }) => id === userId)

  return {
    getMySettings: (_: unknown, { userId }: Caller) => profileOf(data, userId, userId),
    getMemberProfile: ({ userId }: MemberArguments, caller: Caller) => profileOf(data, userId, caller.userId),
    getManagers: (_: unknown, { userId }: Caller) => find(userId)?.actsAsIds.map(find),
    getUserAuthType: ({ userId }: MemberArguments) => find(userId)?.authType ?? 'local',
    getUserClientSettings: ({ userId }: Partial<MemberArguments>, caller: Caller) =>
      find(userId ?? caller.userId)?.clientSettings,
    getUserNotificationSettings: ({ userId }: MemberArguments, caller: Caller) =>
      checkAccount(data, caller.userId, userId).notificationSettings,
    // The relation is stored only on the side of the report, in managerIds, so direct reports are
    // found by going through all members.
    getUserOrgCharts: ({ userId }: MemberArguments) => ({
      id: userId,
      directManagerUsers: find(userId)?.managerIds.map(find) ?? [],
      directReportUsers: data.members.filter(({ managerIds }) => managerIds.includes(userId)),
    }),

    getUserList({ input: { id: roomId, filters, ...wanted } }: RoomList, { userId }: Caller) {
      // A room that the caller may not see counts as not found. Then room is undefined, the filter
      // below lets nobody through, and the answer is an empty list, not an error.
      const room = [...data.rooms, ...data.chats].find((each) => each.id === roomId && maySeeRoom(data, each, userId))
      const found = data.members.filter(({ id }) => room?.memberIds.includes(id)).filter(isCalled(filters?.searchValue))
      const { entries, cursor } = pageOf(found, wanted)
      const userList = entries.map(({ id }) => ({
        ...profileOf(data, id, userId),
        isRoomAdmin: room?.ownerIds.includes(id),
      }))
      return { userList, cursor }
    },

    getUsersByEmails: ({ input }: { input: { emails: string[]; userStatus?: string } }, { userId }: Caller) =>
      data.members
        .filter(({ emails }) => emails.some(({ address }) => input.emails.includes(address.toLowerCase())))
        .filter(({ disabled }) => !input.userStatus || disabled === (input.userStatus === 'disabled'))
        .map(({ id }) => profileOf(data, id, userId)),
    // Ids come as one text, such as "3,7", and are compared as text, so a space after the comma
    // would keep 7 from being found. The answer follows the order of data.members, not that of the
    // ids.
    getUsersInfoByIds: ({ userIds }: { userIds: string }) =>
      data.members.filter(({ id }) => userIds.split(',').includes(String(id))).map(memberEntity),

    getAppMemberDetails({ input: { searchValue, take, cursor: from } }: Report, { userId }: Caller) {
      checkAccount(data, userId, userId, 'team')
      const found = data.members.filter(isCalled(searchValue))
      const { entries, cursor } = pageOf(found, { pageSize: take, cursor: from })
      const memberDetails = entries.map(({ notificationSettings: { globalEmail, globalPush }, ...member }) => ({
        ...member,
        name: member.displayName,
        canGetEmail: globalEmail,
        canGetPush: globalPush,
        hasMobile: member.id % 2 === 0,
        pushOff: !globalPush,
      }))
      // The total counts the matches on all pages, while memberDetails holds one page.
      return { memberDetails, cursor, totalMembers: found.length }
    },
    getAppMemberDetailsCSV: (_: unknown, { userId }: Caller) => Boolean(checkAccount(data, userId, userId, 'team')),
  }
}
