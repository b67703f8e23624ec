export interface Room {
  id: number
  name: string
  memberIds: number[]
  ownerIds: number[]
  subscriberIds: number[]
  folders: { id: number; name: string; subscriberIds: number[] }[]
  iconUrl: string
  /** The part of the menu that lists the room; its general rooms without it. */
  area?: string
  [field: string]: unknown
}

const icon = (name: string, backgroundColor: string) => ({ name, type: 'solid', color: '#ffffff', backgroundColor })

const everybody = Array.from({ length: 151 }, (_, index) => index + 1)

const room = (id: number, name: string, svgIcon: object, memberIds: number[], area?: string) => ({
  id,
  name,
  memberIds,
  ownerIds: [1],
  subscriberIds: [],
  folders: [],
  type: 'Standard',
  svgIcon,
  area,
})

/** Room 1 belongs to Ben and has two folders; room 3 has an image in place of a drawn icon. */
const rooms = () => [
  {
    id: 1,
    name: 'Harbour news',
    memberIds: Array.from({ length: 12 }, (_, index) => index + 1),
    ownerIds: [2],
    subscriberIds: [],
    folders: [
      { id: 1, name: 'General', subscriberIds: [] },
      { id: 2, name: 'Timetables', subscriberIds: [1] },
    ],
    type: 'Standard',
    svgIcon: icon('faAnchor', '#1F7A6C'),
  },
  {
    id: 2,
    name: 'Safety first',
    memberIds: [1, 3, 4],
    ownerIds: [3],
    subscriberIds: [],
    folders: [],
    type: 'Standard',
    svgIcon: icon('faLifeRing', '#B4441F'),
  },
  { id: 3, name: 'Galley', memberIds: [], ownerIds: [], subscriberIds: [], folders: [], type: 'Standard' },
  room(4, 'Crew lounge', icon('faCoffee', '#8A5A2B'), everybody),
  room(5, 'Timetables', icon('faClock', '#2F5D9B'), everybody),
  room(6, 'Bridge', icon('faCompass', '#5B4B9A'), [1, 2, 5], 'MS Polaris'),
  room(7, 'Engine room', icon('faCogs', '#4C5A66'), [1, 3, 4], 'MS Polaris'),
]

export const createRooms = (origin: string): Room[] =>
  rooms().map((each) => ({ iconUrl: `${origin}/cdn/icon.svg`, ...each }))
