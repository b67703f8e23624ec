/*
 * Turns a stored room into what one member gets to see of it. `roomFor` puts the answer together:
 * the room's own fields, what its folders allow (filters and dashboards), and what depends on the
 * reader, such as actions, subscriptions and the name of a chat. The helpers take the same data
 * and room and build new objects; nothing here assigns to the room, so a resolver has to make its
 * change before it calls `roomFor`.
 */
import { isChat } from '../../data/chats.ts'
import type { Data } from '../../data/data.ts'
import { type Folder, type Room, settingsOf } from '../../data/rooms.ts'
import { typeOf, usedForm } from '../forms/forms.ts'
import { postFilters } from '../posts/postFilters.ts'
import { chatNameFor, mayChangeRoom } from './roomAccess.ts'
import { belongsByGroup } from './roomMembership.ts'

/**
 * One folder of a wanted type is enough. With folders of types `task` and `policy`, `['task']`
 * gives true and `['event', 'event_vo']` false; a room without folders has no type at all.
 */
const hasType = (data: Data, { folders }: Room, types: string[]) =>
  folders.some((folder) => types.includes(typeOf(data, folder)))

/** What the room's posts can be narrowed to: all of them, those of a kind, or one folder. */
const optionsOf = (data: Data, room: Room) => [
  { value: 'all', label: 'all_posts', translate: true, extraProps: {} },
  ...Object.values(postFilters)
    .filter(({ formTypes }) => hasType(data, room, formTypes))
    .map(({ value, label }) => ({ value, label, translate: true, extraProps: {} })),
  ...room.folders.map(({ id, name, parentId }: Folder) => ({
    value: parentId ? `${parentId}-${id}` : `${id}`,
    label: name,
    ...(parentId && { suboption: true }),
  })),
]

/** The pages beside a room's posts; those with types only where a folder is of one. */
const pages: { key: string; label: string; icon: string; types?: string[] }[] = [
  { key: 'details', label: 'about_the_room', icon: 'faInfoCircle' },
  { key: 'analytics', label: 'analytics', icon: 'faTachometerAltFast' },
  { key: 'events', label: 'calendar', icon: 'faCalendar', types: ['event', 'event_vo'] },
  { key: 'tasks', label: 'tasks', icon: 'faCheckSquare', types: ['task'] },
  { key: 'helpdesk', label: 'help_desk', icon: 'faTicketAlt', types: ['help_desk'] },
  { key: 'policy', label: 'policy', icon: 'faScroll', types: ['policy'] },
  { key: 'training', label: 'training', icon: 'faGraduationCap', types: ['training'] },
]
/**
 * Takes `types` out of each page so that it stays on the server. Room 7 with a single `task`
 * folder gets details, analytics and tasks, the last at `/rooms/7?page=tasks`. Spreading false or
 * undefined adds nothing, so `customSettings` is there only on the help desk page of a room that
 * has `helpDeskFields`.
 */
const dashboardsOf = (data: Data, room: Room) =>
  pages
    .filter(({ types }) => !types || hasType(data, room, types))
    .map(({ types, ...page }) => ({
      ...page,
      href: `/rooms/${room.id}?page=${page.key}`,
      ...(page.key === 'helpdesk' &&
        room.helpDeskFields && { customSettings: { customHelpDeskDashboardFields: room.helpDeskFields } }),
    }))

/** What the member can do with the room. Labels are phrases. */
function actionsFor(data: Data, room: Room, userId: number) {
  const isMember = room.memberIds.includes(userId)
  const mayChange = mayChangeRoom(data, room, userId)
  const { doNotHideFromHomefeed, doNotAllowLeaving } = settingsOf(room)
  // Each entry carries its own condition, and the order here is the order clients receive. A
  // member who belongs by a group and may not change the room gets the archive and, unless the
  // settings forbid it, the feed switch, but no `leave_room`.
  const all = [
    { id: 'join_room', icon: 'faSignIn', isFor: !isMember },
    { id: 'hide_show_feed', icon: 'faEye', isFor: isMember && !doNotHideFromHomefeed },
    { id: 'room_settings', icon: 'faCog', isFor: mayChange },
    { id: 'copy_room_settings', icon: 'faCopy', isFor: mayChange },
    { id: 'archived_posts', icon: 'faArchive', isFor: isMember, href: `/rooms/${room.id}/archived` },
    {
      id: 'leave_room',
      icon: 'faSignOut',
      isFor: isMember && !doNotAllowLeaving && !belongsByGroup(data, room, userId),
    },
    { id: 'delete_room', icon: 'faTrash', isFor: mayChange },
  ]
  // `isFor` is dropped and the id doubles as the label, so a new action needs a phrase of the same
  // name as its id.
  return all.filter(({ isFor }) => isFor).map(({ isFor, ...action }) => ({ ...action, label: action.id }))
}

/** The rules of the room as its members read them. Clients also know by the keys whether everybody may post. */
function linesOf(room: Room) {
  const { wiki, onlyOwnersPost, prohibitComments, requestRoom, sortAlpha, autoArchive } = settingsOf(room)
  // `count` is filled for the members and the archive line and stays undefined for the others.
  const line = (key: string, icon: string, label: string, count?: number) => ({ key, icon, label, count })
  // The four lines on posting and commenting cover each combination of the two settings, so
  // exactly one of them remains. Conditions that fail leave false or undefined in the list, which
  // the filter at the end removes.
  return [
    room.isPrivate ? line('private', 'faLock', 'private_loop') : line('public', 'faGlobe', 'public_loop'),
    line('members', 'faUsers', 'smart_members', room.memberIds.length),
    onlyOwnersPost && prohibitComments && line('reading', 'faEye', 'room_members_read'),
    onlyOwnersPost && !prohibitComments && line('commenting', 'faComment', 'room_members_comment'),
    !onlyOwnersPost && prohibitComments && line('posting', 'faPencil', 'room_members_post'),
    !onlyOwnersPost && !prohibitComments && line('posting_commenting', 'faPencil', 'room_members_post_and_comment'),
    wiki && line('wiki', 'faRetweet', 'room_members_edit'),
    requestRoom && line('requests', 'faBullhorn', 'room_takes_requests'),
    sortAlpha === 'titleAlphaAsc' && line('sorting', 'faSortAlphaDown', 'room_sorted_ascending'),
    sortAlpha === 'titleAlphaDesc' && line('sorting', 'faSortAlphaDownAlt', 'room_sorted_descending'),
    autoArchive?.isActive && line('archive', 'faArchive', 'smart_room_archives_after', autoArchive.daysAfter),
  ].filter(Boolean)
}

/** The room as one member sees it. */
export function roomFor(data: Data, room: Room, userId: number) {
  const settings = settingsOf(room)
  // Goes through `data.members`, so the result follows that order and not the order of the ids,
  // and an id without a member is left out.
  const membersOf = (ids: number[]) => data.members.filter(({ id }) => ids.includes(id))
  // The order of the spreads decides which value wins. `isPrivate: false` is a default for rooms
  // without that key, and the name made for a chat replaces the stored one. Inside
  // `typeSpecificProps` the room's stored values come last and beat the computed ones, while the
  // fields after it beat those of the room. `userId` must be the id of an existing member, or the
  // look-up of the home feed throws.
  return {
    isPrivate: false,
    ...room,
    ...(isChat(room) && { name: chatNameFor(data, room, userId) }),
    typeSpecificProps: {
      options: optionsOf(data, room),
      dashboards: dashboardsOf(data, room),
      roomActions: actionsFor(data, room, userId),
      settings: linesOf(room),
      postCreationInfo: {
        canRoomNotify: room.ownerIds.includes(userId),
        isRequestRoom: settings.requestRoom === true,
        membersSubscribedToRoom: room.subscriberIds.length,
        visibility: room.isPrivate ? 'private' : 'public',
      },
      ...room.typeSpecificProps,
    },
    showPostsInHomefeed: data.members.find(({ id }) => id === userId)!.homefeedRoomIds.includes(room.id),
    homefeedRemovalLocked: settings.doNotHideFromHomefeed === true,
    defaultHidePostsFromHomefeed: settings.hidePostsFromHomefeed === true,
    containsEvents: hasType(data, room, ['event', 'event_vo']),
    isSubscribed: room.subscriberIds.includes(userId),
    isMember: room.memberIds.includes(userId),
    admins: membersOf(room.ownerIds),
    // few ask for them, and there may be thousands
    members: () =>
      membersOf(room.memberIds).map((member) => ({ ...member, isRoomAdmin: room.ownerIds.includes(member.id) })),
    membersIds: room.memberIds,
    totalMembers: room.memberIds.length,
    folders: room.folders.map((folder) => folderFor(data, folder, userId)),
  }
}

/**
 * Takes four fields out of the folder so that they don't appear as stored: the subscribers become
 * a yes or no for this member, the form id becomes the form, and the two mail fields move into
 * `typeSpecificProps`. `roomFor` can use this constant although it is declared later, because it
 * runs only after the module has loaded.
 */
export const folderFor = (
  data: Data,
  { subscriberIds, formId, email, inboundEmail, ...folder }: Folder,
  userId: number,
) => ({
  ...folder,
  subscribed: subscriberIds.includes(userId),
  form: usedForm(data, { formId }),
  typeSpecificProps: { email, inboundEmail },
})
