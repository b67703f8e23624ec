export interface Room {
  id: number
  name: string
  memberIds: number[]
  ownerIds: number[]
  subscriberIds: number[]
  folders: { id: number; name: string; subscriberIds: number[] }[]
  [field: string]: unknown
}

const icon = (name: string, backgroundColor: string) => ({ name, type: 'solid', color: '#ffffff', backgroundColor })

/** Room 1 belongs to Ben and has two folders; room 3 has an image in place of a drawn icon. */
export const createRooms = (): Room[] => [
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
]
