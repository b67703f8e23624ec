/*
 * Serves a member's list of notices and the unread counts. The list is cut down to the caller's
 * own notices first, then filtered and paged, and only the entries of that page are joined with
 * their room, folder and member. The counts come straight from postAccess.
 */
import type { Caller, TenantContext } from '../../context.ts'
import { pageOf } from '../pageOf.ts'
import { countsAround, unreadCountsOf } from './postAccess.ts'

interface ListInput {
  input: { filters?: { showUnread?: boolean }; pageSize?: number; cursor?: { page: number } }
}

export const notifications = ({ data }: TenantContext) => {
  const ownOf = (userId: number) => data.notifications.filter(({ memberId }) => memberId === userId)
  return {
    getNotificationList({ input: { filters, ...wanted } }: ListInput, { userId }: Caller) {
      // Kept apart from the filtered list, since hasUnread speaks of all the member's notices,
      // whatever the filter or page.
      const own = ownOf(userId)
      const found = own.filter(({ read }) => !(filters?.showUnread && read))
      const { entries, cursor } = pageOf(found, wanted)
      return {
        notificationList: entries.map((entry) => {
          // A notice whose room is not found is still listed, with room and folder undefined.
          const room = data.rooms.find(({ id }) => id === entry.roomId)
          return {
            ...entry,
            room,
            folder: room?.folders.find(({ id }) => id === entry.folderId),
            user: data.members.find(({ id }) => id === entry.userId),
          }
        }),
        cursor,
        hasUnread: own.some(({ read }) => !read),
      }
    },
    getAllMyUnreadNotifications: (_: unknown, { userId }: Caller) => unreadCountsOf(data, userId),
    getCountForRoom: ({ roomId }: { roomId: number }, { userId }: Caller) => countsAround(data, roomId, userId),
  }
}
