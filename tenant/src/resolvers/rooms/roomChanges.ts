import { omitBy, without } from 'es-toolkit'
import { remove } from 'es-toolkit/array'
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import { isChat } from '../../data/chats.ts'
import { roomLink, type TenantMenuItem } from '../../data/menu.ts'
import { defaultSettings, deleteFolders, type Room, type RoomSettings, settingsOf } from '../../data/rooms.ts'
import { roomTemplates } from '../../data/roomTemplates.ts'
import { storePicture } from '../../rest/files.ts'
import { isAdministrator } from '../accountRights.ts'
import { cleanHtml } from '../cleanHtml.ts'
import { findForm } from '../forms/forms.ts'
import { postFilters } from '../posts/postFilters.ts'
import { findOwnRoom, mayChangeRoom, nextRoomId, tellMenu, tellMenusWith } from './roomAccess.ts'
import { roomFor } from './roomFor.ts'
import { type Entity, followFolders, type Invited, invite, setInHomefeed } from './roomMembership.ts'

type RoomArguments = { roomId: number }
/** A folder with a number is there already; its form is `form-<id>`. */
type WrittenFolder = { id: number | string; name?: string; form: Entity }
interface Written {
  name?: string
  description?: string
  visibility?: 'public' | 'private'
  options?: Partial<RoomSettings>
  defaultPostListOption?: string
  defaultDashboardOption?: string
  defaultMobileViewOption?: string
  folders?: WrittenFolder[]
}
interface NewRoom extends Written, Invited {
  icon?: string
  banner?: string
  selectedTemplate?: { name?: string }
  createdFromCategory?: string
}

const administratorSettings = [
  'allowRoomOwnersToFeaturePosts',
  'doNotAllowLeaving',
  'doNotHideFromHomefeed',
] satisfies (keyof RoomSettings)[]

/** Rooms as they are made, edited and deleted. */
export const roomChanges = (tenant: TenantContext) => {
  const { data } = tenant
  const { menu } = data
  const appIcon = () => data.appSettings.app_icon_url as string

  const nextId = (ids: number[]) => Math.max(...ids) + 1

  const formIdFrom = ({ id }: Entity) => Number(id.replace('form-', ''))

  function addFolder(room: Room, { name, form }: WrittenFolder) {
    const all = [...data.rooms, room].flatMap(({ folders }) => folders)
    const id = nextId([...all, ...data.deletedFolders].map((folder) => folder.id))
    const formId = formIdFrom(form)
    const email = `folder-${id}@nordlicht.example`
    room.folders.push({ id, name: name ?? '', formId, email, subscriberIds: [...room.subscriberIds] })
  }

  /** Clients send all settings. Those that administrators decide on have to be as one of the given ones. */
  function checkSettings(sent: Partial<RoomSettings> = {}, userId: number, known: Partial<RoomSettings>[]) {
    const isKnown = (name: keyof RoomSettings) =>
      known.some((settings) => Boolean(settings[name]) === Boolean(sent[name]))
    if (!administratorSettings.every((name) => !(name in sent) || isKnown(name)) && !isAdministrator(data, userId))
      throw new GraphQLError('Only administrators can change these settings of a room')
  }

  /** Stores what was sent; all else stays. */
  function write(room: Room, written: Written) {
    const { name, description, visibility, options, folders = [] } = written
    if (name !== undefined && !name.trim()) throw new GraphQLError('A room needs a name')
    if (folders.some((folder) => !folder.name?.trim())) throw new GraphQLError('Each folder needs a name')
    for (const { id, form } of folders) if (typeof id === 'string') findForm(data, formIdFrom(form))
    const list = written.defaultPostListOption
    const changed = {
      roomDetails: description && cleanHtml(description),
      roomSettings: options && { ...settingsOf(room), ...options },
      defaultValue: list === 'room' ? 'all' : (postFilters[list ?? '']?.value ?? (list || undefined)),
      selectedDashboard: written.defaultDashboardOption?.replace('helpDesk', 'helpdesk') || undefined,
      mobileView: written.defaultMobileViewOption || undefined,
    }
    room.typeSpecificProps = { ...room.typeSpecificProps, ...omitBy(changed, (value) => value === undefined) }
    room.name = name ?? room.name
    if (visibility) room.isPrivate = visibility === 'private'
    for (const folder of folders) {
      const held = room.folders.find(({ id }) => id === folder.id)
      if (held) held.name = folder.name!
      else if (typeof folder.id === 'string') addFolder(room, folder)
    }
  }

  /** Runs a change of those who own the room, and answers with it. */
  const change =
    <Fields>(apply: (room: Room, input: Fields, caller: Caller) => void) =>
    (given: (RoomArguments & Fields) | { input: RoomArguments & Fields }, caller: Caller) => {
      const input = 'input' in given ? given.input : given
      const room = findOwnRoom(data, input.roomId, caller.userId)
      apply(room, input, caller)
      tellMenusWith(tenant, room)
      return roomFor(data, room, caller.userId)
    }

  function addToMenu(category: string, item: TenantMenuItem) {
    menu.menuItems[item.id] = item
    menu.menuItems[category]?.children?.push(item.id)
    tellMenu(tenant)
  }

  /** Posts go with the room or the folder that they are in. */
  function deletePosts(isIn: (post: { roomId: number; folderId: number }) => boolean) {
    for (const post of data.posts.filter(isIn)) post.deleted = true
  }

  /** What administrators decide for everybody's home feed. */
  const setForHomefeed = (setting: 'hidePostsFromHomefeed' | 'doNotHideFromHomefeed', value: boolean) =>
    change((room, _, { userId }) => {
      if (!isAdministrator(data, userId)) throw new GraphQLError('Only administrators decide for all members')
      write(room, { options: { [setting]: value } })
      if (setting === 'hidePostsFromHomefeed') setInHomefeed(data, room, room.memberIds, !value)
    })

  return {
    createRoom({ input }: { input: NewRoom }, { userId }: Caller) {
      const { icon, banner, owners, members, selectedTemplate, createdFromCategory = '', ...written } = input
      // A copy has the settings of a room that isn't named.
      const ownRooms = data.rooms.filter((each) => mayChangeRoom(data, each, userId))
      const templates = roomTemplates.map(({ options }) => options)
      checkSettings(written.options, userId, [defaultSettings(), ...templates, ...ownRooms.map(settingsOf)])
      const room: Room = {
        id: nextRoomId(data),
        name: '',
        memberIds: [],
        ownerIds: [],
        subscriberIds: [],
        folders: [],
        iconUrl: icon ? storePicture(data, icon) : appIcon(),
        bannerIconUrl: banner && storePicture(data, banner),
        type: selectedTemplate?.name,
        typeSpecificProps: { roomSettings: defaultSettings() },
      }
      write(room, { name: '', ...written })
      data.rooms.push(room)
      invite(data, room, { owners: [{ id: `user-${userId}` }, ...(owners ?? [])], members })
      addToMenu(createdFromCategory in menu.menuItems ? createdFromCategory : 'roomsSection', roomLink(room.id))
      return roomFor(data, room, userId)
    },
    editRoom: change<Written & { hidePostsFromHomefeedChange?: boolean }>((room, written, { userId }) => {
      checkSettings(written.options, userId, [settingsOf(room)])
      write(room, written)
      if (written.hidePostsFromHomefeedChange)
        setInHomefeed(data, room, room.memberIds, !settingsOf(room).hidePostsFromHomefeed)
    }),
    deleteRoom({ roomId }: RoomArguments, { userId }: Caller) {
      const room = findOwnRoom(data, roomId, userId)
      const { memberIds } = room
      if (isChat(room)) room.memberIds = []
      else {
        data.rooms.splice(data.rooms.indexOf(room), 1)
        for (const letter of data.newsletters) letter.roomIds = without(letter.roomIds, roomId)
        data.deletedFolders.push(...deleteFolders(room, room.folders))
      }
      delete menu.menuItems[`l${roomId}`]
      deletePosts((post) => post.roomId === roomId)
      tellMenusWith(tenant, room, memberIds)
      return { id: roomId, deleted: true }
    },
    deleteFolder: change<{ folderId: number }>((room, { folderId }) => {
      const deleted = remove(room.folders, ({ id }) => id === folderId)
      data.deletedFolders.push(...deleteFolders(room, deleted))
      followFolders(room)
      if (room.typeSpecificProps?.defaultValue === `${folderId}`) write(room, { defaultPostListOption: 'room' })
      deletePosts((post) => post.folderId === folderId)
    }),
    setInboundHelpDeskEmailAddress: change<{ folderId: number; email: string }>((room, { folderId, email }) => {
      const folder = room.folders.find(({ id }) => id === folderId)
      if (folder) folder.inboundEmail = email
    }),

    resetRoomBanner: change((room) => void Object.assign(room, { bannerIconUrl: null })),
    resetRoomIcon: change((room) => void Object.assign(room, { iconUrl: appIcon(), svgIcon: null })),
    setSvgRoomIcon: change<{ svgIcon: object }>((room, { svgIcon }) => void Object.assign(room, { svgIcon })),
    setGlobalHideRoomPostsFromHomefeed: setForHomefeed('hidePostsFromHomefeed', true),
    setGlobalShowRoomPostsInHomefeed: setForHomefeed('hidePostsFromHomefeed', false),
    setHomefeedRemovalLocked: setForHomefeed('doNotHideFromHomefeed', true),
    setHomefeedRemovalUnlocked: setForHomefeed('doNotHideFromHomefeed', false),

    editRoomName: ({ input: { roomId, name } }: { input: RoomArguments & { name: string } }, caller: Caller) =>
      change((room) => write(room, { name }))({ roomId }, caller),
  }
}
