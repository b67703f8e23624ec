import { isNativeShell } from 'kits/session-native/nativeShell'
import type { MenuItem } from '~/graphql/hooks/menu'
import { enumeration } from '~/types/enumeration'

/** Rooms also list their folders. */
export const CollectionItemType = enumeration('room', 'link')
export type CollectionItemType = keyof typeof CollectionItemType

export interface CollectionTile extends MenuItem {
  linkType: CollectionItemType
}

interface CollectionConfig {
  globalHideFolders?: boolean | null
  items?: { id: string; hideFolders?: boolean | null }[] | null
}

/** The menu's link to a room. Stored types tell less: other links count as rooms, too, by a word in their addresses. */
const isRoomLink = (id: string) => /^l\d+$/.test(id)

/** What a member sees of a collection: the tiles whose links are in their own menu. */
export function tilesOf(config: CollectionConfig | null | undefined, menuItems: Record<string, MenuItem>) {
  return (config?.items ?? []).flatMap(({ id, hideFolders }): CollectionTile | [] => {
    const link = menuItems[id]
    if (!link || (link.desktopOnly && isNativeShell())) return []
    const hasFolders = isRoomLink(id) && !hideFolders && !config?.globalHideFolders
    return { ...link, linkType: hasFolders ? CollectionItemType.room : CollectionItemType.link }
  })
}
