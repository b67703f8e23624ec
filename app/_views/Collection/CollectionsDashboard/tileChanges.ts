import type { MenuItem } from '~/graphql/hooks/menu'
import type { CollectionConfig, Tile } from './collectionValues'

const ROOM_TYPES = ['room', 'rooms', 'loop', 'loops']
/** Links of these kinds aren't offered. */
const MENU_LINKS_TO_IGNORE = ['default', 'collection', 'chat']

export const isOffered = ({ linkFormType = '' }: MenuItem) => !MENU_LINKS_TO_IGNORE.includes(linkFormType)

/** A chosen link as a tile. One that was there before stays as it is. */
export function toTile({ id, href = '' }: MenuItem, { items, globalHideFolders }: CollectionConfig): Tile {
  const isRoom = ROOM_TYPES.some((type) => href.includes(type))
  return (
    items.find((tile) => tile.id === id) ?? {
      id,
      type: isRoom ? 'room' : 'link',
      hideFolders: isRoom ? globalHideFolders : null,
    }
  )
}

type Change = Partial<CollectionConfig>

/** Decides for all rooms at once. */
export const hideAllFolders = ({ items }: CollectionConfig, isHidden: boolean): Change => ({
  globalHideFolders: isHidden,
  items: items.map((tile) => (tile.type === 'room' ? { ...tile, hideFolders: isHidden } : tile)),
})

/** Decides for one room; the word for all follows once it holds, or doesn't any more. */
export function hideFolders({ items, globalHideFolders }: CollectionConfig, id: string, isHidden: boolean): Change {
  const changed = items.map((tile) => (tile.id === id ? { ...tile, hideFolders: isHidden } : tile))
  const isForAll = changed.every((tile) => tile.type !== 'room' || tile.hideFolders)
  return { items: changed, globalHideFolders: isHidden ? globalHideFolders || isForAll : false }
}
