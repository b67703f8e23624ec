export interface Folder {
  id: number
  name: string
  subscriberIds: number[]
  /** The type of its form. */
  formType: string
  /** The folder that it lies in. */
  parentId?: number
}
export interface Room {
  id: number
  name: string
  memberIds: number[]
  ownerIds: number[]
  subscriberIds: number[]
  folders: Folder[]
  iconUrl: string
  /** The part of the menu that lists the room; its general rooms without it. */
  area?: string
  typeSpecificProps?: Record<string, unknown>
  [field: string]: unknown
}

const icon = (name: string, backgroundColor: string) => ({ name, type: 'solid', color: '#ffffff', backgroundColor })

const everybody = Array.from({ length: 151 }, (_, index) => index + 1)

const folder = (id: number, name: string, formType = 'discussion', parentId?: number): Folder => ({
  id,
  name,
  subscriberIds: [],
  formType,
  parentId,
})
const room = (
  id: number,
  name: string,
  svgIcon: object | undefined,
  memberIds: number[],
  folders: Folder[],
  more?: Partial<Room>,
) => ({ id, name, memberIds, ownerIds: [1], subscriberIds: [], folders, type: 'Standard', svgIcon, ...more })

/** Room 1 belongs to Ben; room 3 has an image in place of a drawn icon, and nobody in it. */
const rooms = () => [
  room(
    1,
    'Harbour news',
    icon('faAnchor', '#1F7A6C'),
    everybody.slice(0, 12),
    [folder(1, 'General'), { ...folder(2, 'Timetables'), subscriberIds: [1] }],
    { ownerIds: [2] },
  ),
  room(
    2,
    'Safety first',
    icon('faLifeRing', '#B4441F'),
    [1, 3, 4],
    [folder(10, 'Policies', 'policy'), folder(11, 'Drills', 'event'), folder(12, 'Courses', 'training')],
    { ownerIds: [3] },
  ),
  room(3, 'Galley', undefined, [], [folder(13, 'Menus')], { ownerIds: [] }),
  room(4, 'Crew lounge', icon('faCoffee', '#8A5A2B'), everybody, [
    folder(14, 'Noticeboard'),
    folder(3, 'Clubs'),
    folder(71, 'Choir', 'discussion', 3),
    folder(7, 'Football', 'discussion', 3),
    folder(15, 'Get-togethers', 'event'),
    folder(16, 'Rooms to let', 'pocket_listing'),
    folder(17, 'IT help', 'help_desk'),
  ]),
  room(
    5,
    'Timetables',
    icon('faClock', '#2F5D9B'),
    everybody,
    [folder(18, 'Route news'), folder(19, 'Films', 'video'), folder(20, 'Talks', 'speaker')],
    { typeSpecificProps: { defaultValue: '18' } },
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
]

export const createRooms = (origin: string): Room[] =>
  rooms().map((each) => ({ iconUrl: `${origin}/cdn/icon.svg`, ...each }))
