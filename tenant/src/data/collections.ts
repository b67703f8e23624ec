export interface CollectionItem {
  /** Of the menu's link. */
  itemId: string
  type: string
  hideFolders: boolean | null
}
export interface Collection {
  id: number
  value: string
  href: string
  iconUrl: string | null
  svgIcon: object | null
  /** Missing lists and switches are those of older collections. */
  config: {
    showToAll?: boolean
    usersAllowed?: number[]
    groupsAllowed?: number[]
    usersBlacklist?: number[]
    groupsBlacklist?: number[]
    globalHideFolders?: boolean
    items: CollectionItem[]
  }
}

export const roomTile = (roomId: number, hideFolders = false): CollectionItem => ({
  itemId: `l${roomId}`,
  type: 'room',
  hideFolders,
})
const linkTile = (itemId: string): CollectionItem => ({ itemId, type: 'link', hideFolders: null })

/** Pages of tiles that administrators have put together. The bridge's room is in one of them, and not open to all. */
export const createCollections = (): Collection[] => [
  {
    id: 1,
    value: 'Welcome on board',
    href: '/collection/welcome',
    iconUrl: null,
    svgIcon: { name: 'faLifeRing', type: 'solid', color: '#ffffff', backgroundColor: '#0f766e' },
    config: {
      showToAll: true,
      globalHideFolders: false,
      items: [roomTile(4), linkTile('pl1'), roomTile(13), linkTile('pl2'), roomTile(2, true)],
    },
  },
  {
    id: 2,
    value: 'Safety at sea',
    href: '/collection/2',
    iconUrl: null,
    svgIcon: { name: 'faAnchor', type: 'solid', color: '#ffffff', backgroundColor: '#b45309' },
    config: {
      showToAll: false,
      usersAllowed: [3],
      groupsAllowed: [2],
      usersBlacklist: [13],
      groupsBlacklist: [],
      items: [roomTile(2), roomTile(6), roomTile(8), linkTile('pl3')],
    },
  },
]
