import { union } from 'es-toolkit'
import { courseRooms } from './courses.ts'
import { formOf } from './forms.ts'
import { raceCommittee, volunteers } from './groups.ts'
import { roomTexts } from './roomTexts.ts'

export interface Folder {
  id: number
  name: string
  subscriberIds: number[]
  formId: number
  /** The folder that it lies in. */
  parentId?: number
  /** What is mailed there becomes a post. */
  email?: string
  /** The help desk's own address, whose mails are forwarded to that one. */
  inboundEmail?: string
}
/** The rules that owners set. */
export interface RoomSettings {
  doNotHideFromHomefeed: boolean
  doNotAllowLeaving: boolean
  subscribeAllMembers: boolean
  hidePostsFromHomefeed: boolean
  /** `default`, `titleAlphaAsc` or `titleAlphaDesc`. */
  sortAlpha: string
  /** Members read and comment. */
  onlyOwnersPost: boolean
  prohibitComments: boolean
  /** What members write is for the owners. */
  requestRoom: boolean
  /** Members edit each other's posts. */
  wiki: boolean
  preventOverlappingEvents: boolean
  allowRoomOwnersToFeaturePosts: boolean
  autoArchive: { isActive: boolean; daysAfter: number }
}
export interface Room {
  id: number
  name: string
  memberIds: number[]
  ownerIds: number[]
  subscriberIds: number[]
  /** Whose members belong to the room, and those whose members own it. */
  groupIds?: number[]
  ownerGroupIds?: number[]
  /** Who belongs to the room, and who owns it, by nothing but these groups. */
  byGroup?: { memberIds: number[]; ownerIds: number[] }
  folders: Folder[]
  iconUrl: string
  bannerIconUrl?: string | null
  /** The part of the menu that lists the room; its general rooms without it. */
  area?: string
  isPrivate?: boolean
  /** The fields by which its owners have chosen to count tickets. */
  helpDeskFields?: string[]
  /** What else is stored of it; what it says of the derived ones counts in their place. */
  typeSpecificProps?: {
    /** The description, as HTML. */
    roomDetails?: string
    /** Missing, or with gaps, in rooms that are older than these settings. */
    roomSettings?: Partial<RoomSettings>
    [field: string]: unknown
  }
  [field: string]: unknown
}

export const defaultSettings = (): RoomSettings => ({
  doNotHideFromHomefeed: false,
  doNotAllowLeaving: false,
  subscribeAllMembers: false,
  hidePostsFromHomefeed: false,
  sortAlpha: 'default',
  onlyOwnersPost: false,
  prohibitComments: false,
  requestRoom: false,
  wiki: false,
  preventOverlappingEvents: false,
  allowRoomOwnersToFeaturePosts: false,
  autoArchive: { isActive: false, daysAfter: 60 },
})
export const settingsOf = (room?: Room): Partial<RoomSettings> => room?.typeSpecificProps?.roomSettings ?? {}

const icon = (name: string, backgroundColor: string) => ({ name, type: 'solid', color: '#ffffff', backgroundColor })

const everybody = Array.from({ length: 151 }, (_, index) => index + 1)

const folder = (id: number, name: string, form = 'discussion', parentId?: number): Folder => ({
  id,
  name,
  subscriberIds: [],
  formId: formOf(form).id,
  parentId,
})
const withSettings = (settings?: Partial<RoomSettings>, more?: object) => ({
  typeSpecificProps: { ...more, roomSettings: { ...defaultSettings(), ...settings } },
})
/** Of rooms that stay out of the way of those who aren't in them, and of home feeds. */
const aside = (more?: object) => ({
  area: 'Ashore',
  isPrivate: true,
  ...withSettings({ hidePostsFromHomefeed: true }, more),
})
const room = (
  id: number,
  name: string,
  svgIcon: object | undefined,
  memberIds: number[],
  folders: Folder[],
  more?: Partial<Room>,
) => {
  const subscriberIds = memberIds.filter((member) => member % 3 === 2)
  return {
    id,
    name,
    memberIds,
    ownerIds: [1],
    subscriberIds,
    folders: folders.map((each) => ({ ...each, subscriberIds: union(each.subscriberIds, subscriberIds) })),
    type: 'Discussion',
    svgIcon,
    ...withSettings(),
    ...more,
  }
}

/**
 * Room 1 belongs to Ben; room 3 has an image in place of a drawn icon, and nobody in it. Groups own and fill the
 * regatta, which anybody can join. Room 9 is older than all settings. The works council is private, and Eva's. The
 * sailing school is Ben's; two of its 30 members have left. The refit has a head and a team of forty, who report there.
 * Two rooms of policies have the same 49 members, and Carlos Fischer as their owner. Aino Berg runs the two help desks at
 * the end, for Ben and a few others; one form of the second can't be read.
 */
const rooms = () => [
  room(
    1,
    'Harbour news',
    icon('faAnchor', '#1F7A6C'),
    everybody.slice(0, 12),
    [
      { ...folder(1, 'General'), email: 'harbour@nordlicht.example' },
      { ...folder(2, 'Timetables'), subscriberIds: [1] },
    ],
    {
      ownerIds: [2],
      bannerIconUrl: '/cdn/banners/morning.svg',
      ...withSettings({ allowRoomOwnersToFeaturePosts: true }),
    },
  ),
  room(
    2,
    'Safety first',
    icon('faLifeRing', '#B4441F'),
    [1, 3, 4],
    [folder(10, 'Policies', 'policy'), folder(11, 'Drills', 'event'), folder(12, 'Courses', 'training')],
    { ownerIds: [3], bannerIconUrl: '/cdn/banners/dusk.svg' },
  ),
  room(
    3,
    'Galley',
    undefined,
    [],
    [folder(13, 'Menus'), ...Array.from({ length: 60 }, (_, at) => folder(101 + at, `Table ${at + 1}`, 'order'))],
    { ownerIds: [] },
  ),
  room(
    4,
    'Crew lounge',
    icon('faCoffee', '#8A5A2B'),
    everybody,
    [
      folder(14, 'Noticeboard'),
      folder(3, 'Clubs'),
      folder(71, 'Choir', 'discussion', 3),
      folder(7, 'Football', 'discussion', 3),
      folder(15, 'Get-togethers', 'event'),
      folder(16, 'Rooms to let', 'pocket_listing'),
      { ...folder(17, 'IT help', 'help_desk'), email: 'it-help@nordlicht.example' },
    ],
    { bannerIconUrl: '/cdn/banners/evening.svg' },
  ),
  room(
    5,
    'Timetables',
    icon('faClock', '#2F5D9B'),
    everybody,
    [folder(18, 'Route news'), folder(19, 'Films', 'video'), folder(20, 'Talks', 'speaker')],
    { bannerIconUrl: '/cdn/banners/noon.svg', ...withSettings({}, { defaultValue: '18' }) },
  ),
  room(
    6,
    'Bridge',
    icon('faCompass', '#5B4B9A'),
    [1, 2, 5],
    [folder(21, 'Orders', 'task'), folder(22, 'Port calls', 'event_vo'), folder(23, 'Logs', 'custom')],
    { area: 'MS Polaris' },
  ),
  room(
    7,
    'Engine room',
    icon('faCogs', '#4C5A66'),
    [1, 3, 4],
    [folder(24, 'Repairs', 'ticketing'), folder(25, 'Maintenance', 'task')],
    { area: 'MS Polaris' },
  ),
  // Nobody has written in these yet.
  room(
    8,
    'Dockyard',
    icon('faWrench', '#7A5C1F'),
    everybody,
    [folder(26, 'Inspections', 'inspection'), folder(27, 'Remarks')],
    { area: 'Ashore' },
  ),
  room(9, 'Lost and found', icon('faSearch', '#1F6A7A'), everybody, [folder(28, 'Finds')], {
    area: 'Ashore',
    typeSpecificProps: {},
  }),
  room(
    10,
    'Purchasing',
    icon('faShoppingCart', '#7A1F4F'),
    everybody,
    [{ ...folder(29, 'Wishes', 'help_desk'), email: 'wishes@nordlicht.example' }],
    {
      area: 'Ashore',
      ownerIds: [2],
      ...withSettings({ requestRoom: true }),
    },
  ),
  room(11, 'Meeting room', icon('faDoorOpen', '#3F7A1F'), everybody, [folder(30, 'Bookings', 'event')], {
    area: 'Ashore',
    ...withSettings({ preventOverlappingEvents: true }),
  }),
  room(12, 'From the board', icon('faBullhorn', '#4B5B9A'), everybody, [folder(31, 'Letters')], {
    area: 'Ashore',
    ownerIds: [2],
    ...withSettings({ onlyOwnersPost: true, doNotHideFromHomefeed: true }),
  }),
  room(13, 'Handbook', icon('faBook', '#5A6B2F'), everybody, [folder(32, 'How we do it')], {
    area: 'Ashore',
    ...withSettings({ wiki: true }),
  }),
  room(
    14,
    'Summer regatta',
    icon('faFlag', '#B4441F'),
    [1, 4, 5, ...raceCommittee, ...volunteers],
    [
      folder(33, 'Races', 'event'),
      { ...folder(34, 'Crews'), email: 'crews@nordlicht.example' },
      { ...folder(35, 'Questions', 'help_desk'), email: 'regatta@nordlicht.example' },
    ],
    {
      area: 'Ashore',
      ownerIds: [1, ...raceCommittee],
      ownerGroupIds: [4],
      groupIds: [5],
      byGroup: { memberIds: [...raceCommittee, ...volunteers], ownerIds: raceCommittee },
      bannerIconUrl: '/cdn/banners/morning.svg',
      ...withSettings(
        {},
        {
          roomDetails: '<p>Ten boats, three races, one cup. Everybody can sail along.</p>',
          mobileView: 'dashboardPage',
        },
      ),
    },
  ),
  room(15, 'Works council', icon('faHandshake', '#2F5D9B'), [3, 5, 6], [folder(36, 'Minutes')], {
    area: 'Ashore',
    ownerIds: [5],
    isPrivate: true,
  }),
  room(
    16,
    'Sailing school',
    icon('faGraduationCap', '#1F6A7A'),
    everybody.slice(0, 30),
    [
      folder(37, 'Trips and lessons', 'event'),
      folder(38, 'To do', 'task'),
      folder(39, 'Rules on board', 'policy'),
      folder(40, 'Homework', 'training'),
      folder(41, 'Evenings', 'speaker'),
    ],
    { area: 'Ashore', ownerIds: [2] },
  ),
  room(
    60,
    'Refit',
    icon('faHammer', '#7A5C1F'),
    everybody.slice(109, 150),
    [folder(61, 'Work orders', 'work_order'), folder(62, 'Rounds', 'task')],
    { area: 'Ashore', ownerIds: [110], isPrivate: true },
  ),
  room(64, 'Fair conduct', icon('faHandshake', '#4B5B9A'), everybody.slice(30, 79), [folder(64, 'Rules', 'policy')], {
    ownerIds: [31],
    ...aside(),
  }),
  room(65, 'Data and devices', icon('faLock', '#4B5B9A'), everybody.slice(30, 79), [folder(65, 'Rules', 'policy')], {
    ownerIds: [31],
    ...aside(),
  }),
  room(70, 'Ship IT', icon('faLaptop', '#2F5D9B'), [2, 5, 7, 8, 9, 10, 11, 12], [folder(74, 'Tickets', 'help_desk')], {
    ownerIds: [7],
    ...aside({ selectedDashboard: 'helpdesk', mobileView: 'dashboardPage' }),
  }),
  room(
    71,
    'Keys and badges',
    icon('faKey', '#7A5C1F'),
    [2, 5, 7, 8, 9],
    [folder(75, 'Lost keys', 'help_desk'), folder(76, 'Visits', 'visit')],
    { ownerIds: [7], ...aside() },
  ),
  room(
    72,
    'Boat sales',
    icon('faShip', '#1F6A7A'),
    everybody.slice(0, 12),
    [folder(77, 'Listings', 'property_sales'), folder(78, 'Briefings', 'briefing')],
    { ownerIds: [2], ...aside({ roomDetails: '<p>What we sell, and to whom.</p>' }) },
  ),
]

/** Folders keep their form after they were deleted. */
export interface DeletedFolder extends Folder {
  deleted: true
  room: Room
}
export const deleteFolders = (room: Room, folders: Folder[]): DeletedFolder[] =>
  folders.map((each) => ({ ...each, deleted: true, room }))

export const createDeletedFolders = (rooms: Room[]) =>
  deleteFolders(rooms.find(({ id }) => id === 7)!, [folder(72, 'Leaks', 'bug'), folder(73, 'Noises', 'bug')])

/** Owners write in their rooms, and other members where the room lets them. */
export const mayPost = (room: Room, userId: number) =>
  room.ownerIds.includes(userId) || (room.memberIds.includes(userId) && !settingsOf(room).onlyOwnersPost)

export const createRooms = (origin: string): Room[] =>
  [...rooms(), ...courseRooms()].map((each: ReturnType<typeof rooms>[number]) => {
    const roomDetails = roomTexts[each.id]
    return {
      iconUrl: `${origin}/cdn/icon.svg`,
      ...each,
      bannerIconUrl: each.bannerIconUrl && origin + each.bannerIconUrl,
      typeSpecificProps: { ...(roomDetails && { roomDetails }), ...each.typeSpecificProps },
    }
  })
