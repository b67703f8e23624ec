import { union } from 'es-toolkit'
import type { Caller, TenantContext } from '../context.ts'
import { formOf } from '../data/forms.ts'
import type { Post } from '../data/posts.ts'
import type { Folder, Room } from '../data/rooms.ts'
import { pageOf } from './pageOf.ts'

type RoomArguments = { roomId: number }
interface RoomList {
  input: { id: number; type?: string; pageSize?: number; cursor?: { page?: number } }
}

/** What a room's posts can be narrowed to: all of them, or one folder, "3-7" being folder 7 inside folder 3. */
const optionsOf = (folders: Folder[]) => [
  { value: 'all', label: 'all_posts', translate: true, extraProps: {} },
  ...folders.map(({ id, name, parentId }) => ({
    value: parentId ? `${parentId}-${id}` : `${id}`,
    label: name,
    ...(parentId && { suboption: true }),
  })),
]

/** What new rooms start with. */
const templates = [
  { name: 'Standard', description: 'Everybody writes and comments.', folders: [['General', 'discussion']] },
  {
    name: 'Announcements',
    description: 'Owners write, all others read.',
    onlyOwnersPost: true,
    folders: [['News', 'discussion']],
  },
  {
    name: 'Project',
    description: 'Tasks and meetings of one team.',
    folders: [
      ['Tasks', 'task'],
      ['Meetings', 'event'],
    ],
  },
].map(({ name, description, folders, onlyOwnersPost = false }) => ({
  name,
  description,
  options: {
    doNotAllowLeaving: false,
    doNotHideFromHomefeed: false,
    subscribeAllMembers: onlyOwnersPost,
    roomSort: 'lastActivity',
    onlyOwnersPost,
    prohibitComments: onlyOwnersPost,
    requestRoom: false,
    preventOverlappingEvents: false,
    wiki: false,
    hidePostsFromHomefeed: false,
    autoArchive: { isActive: false, daysAfter: 30 },
  },
  folders: folders.map(([folder, type]) => ({ name: folder, form: formOf(type!) })),
}))

export const rooms = ({ data, events }: TenantContext) => {
  const membersOf = (ids: number[]) => data.members.filter(({ id }) => ids.includes(id))

  /** The room as one member sees it; nothing for a room that doesn't exist. */
  const seenBy = (userId: number, room: Room | undefined) =>
    room && {
      isPrivate: false,
      ...room,
      typeSpecificProps: {
        options: optionsOf(room.folders),
        settings: room.onlyOwnersPost ? [] : [{ key: 'posting' }],
        postCreationInfo: {
          canRoomNotify: room.ownerIds.includes(userId),
          isRequestRoom: room.isRequestRoom === true,
          membersSubscribedToRoom: room.subscriberIds.length,
          visibility: room.isPrivate ? 'private' : 'public',
        },
        ...room.typeSpecificProps,
      },
      showPostsInHomefeed: data.members.find(({ id }) => id === userId)!.homefeedRoomIds.includes(room.id),
      isSubscribed: room.subscriberIds.includes(userId),
      isMember: room.memberIds.includes(userId),
      admins: membersOf(room.ownerIds),
      members: membersOf(room.memberIds).map((member) => ({
        ...member,
        isRoomAdmin: room.ownerIds.includes(member.id),
      })),
      totalMembers: room.memberIds.length,
      folders: room.folders.map(({ subscriberIds, formType, ...folder }) => ({
        ...folder,
        subscribed: subscriberIds.includes(userId),
        form: formOf(formType),
        typeSpecificProps: {},
      })),
    }

  const isIn =
    (userId: number) =>
    ({ memberIds }: Pick<Room, 'memberIds'>) =>
      memberIds.includes(userId)
  const summaryFor = (userId: number, room: Room) => ({
    ...seenBy(userId, room),
    containsEvents: room.folders.some(({ formType }) => formType.startsWith('event')),
    membersIds: room.memberIds,
    homefeedRemovalLocked: false,
    defaultHidePostsFromHomefeed: false,
  })
  function roomsOf(userId: number, type?: string): Pick<Room, 'id' | 'name' | 'ownerIds'>[] {
    if (type === 'sharedChats')
      return data.menu.conversations.filter(isIn(userId)).map(({ roomId, name, memberIds }) => ({
        id: roomId,
        name:
          name ??
          data.members
            .filter(({ id }) => memberIds.includes(id))
            .map(({ displayName }) => displayName)
            .join(', '),
        ownerIds: [],
      }))
    const isCourse = (post: Post) => post.formType === 'training' && post.typeSpecificProps?.status === 'Completed'
    const withCourses = data.posts.filter(isCourse).map(({ roomId }) => roomId)
    return data.rooms.filter(isIn(userId)).filter(({ id }) => type !== 'completedCourses' || withCourses.includes(id))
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
    getRooms: (_: unknown, { userId }: Caller) =>
      data.rooms.filter(isIn(userId)).map((room) => summaryFor(userId, room)),
    getAllRooms: (_: unknown, { userId }: Caller) => data.rooms.map((room) => summaryFor(userId, room)),
    getRoomList({ input: { id: userId, type, ...wanted } }: RoomList) {
      const { entries, cursor } = pageOf(roomsOf(userId, type), wanted)
      const roomList = entries.map((room) => ({
        ...room,
        roomUser: { id: userId, isAdmin: room.ownerIds.includes(userId) },
      }))
      return { roomList, cursor }
    },
    getRoomTemplates: templates,
    joinRoom({ roomId }: RoomArguments, { userId }: Caller) {
      const room = find(roomId)
      if (!room) return null
      const member = data.members.find(({ id }) => id === userId)!
      room.memberIds = union(room.memberIds, [userId])
      member.homefeedRoomIds = union(member.homefeedRoomIds, [roomId])
      const appId = data.appSettings.vapp_id
      events.publish('userListUpdated', { appId, roomId }, true)
      events.publish('menuUpdates', { appId, userId })
      return seenBy(userId, room)
    },
    subscribeToRoom: subscribe(true),
    unsubscribeFromRoom: subscribe(false),
  }
}
