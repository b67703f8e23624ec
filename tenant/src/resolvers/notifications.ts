import type { Caller, TenantContext } from '../context.ts'
import { pageOf } from './pageOf.ts'

interface ListInput {
  input: { filters?: { showUnread?: boolean }; pageSize?: number; cursor?: { page: number } }
}

export const notifications = ({ data }: TenantContext) => {
  const ownOf = (userId: number) => data.notifications.filter(({ memberId }) => memberId === userId)
  const countsOf = (userId: number) => {
    const rooms = data.unreadCounts[userId] ?? {}
    const { homefeedRoomIds } = data.members.find(({ id }) => id === userId)!
    return {
      ...rooms,
      vh: homefeedRoomIds.reduce((sum, id) => sum + (rooms[`l${id}`] ?? 0), 0),
      vpp: 0,
      vnf: ownOf(userId).filter(({ read }) => !read).length,
    }
  }
  return {
    getNotificationList({ input: { filters, ...wanted } }: ListInput, { userId }: Caller) {
      const own = ownOf(userId)
      const found = own.filter(({ read }) => !(filters?.showUnread && read))
      const { entries, cursor } = pageOf(found, wanted)
      return {
        notificationList: entries.map((entry) => {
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
    getAllMyUnreadNotifications: (_: unknown, { userId }: Caller) => countsOf(userId),
    getCountForRoom: ({ roomId }: { roomId: number }, { userId }: Caller) => ({
      [`l${roomId}`]: data.unreadCounts[userId]?.[`l${roomId}`] ?? 0,
    }),
    renotifyPostUsers: true,
    renotifyPostUsersWhoHaventResponded: true,
    renotifyViewerInputUsers: true,
  }
}
