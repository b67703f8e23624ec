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
  items?: { id: string; type?: string | null; hideFolders?: boolean | null }[] | null
}

/** What a member sees of a collection: the tiles whose links are in their own menu. */
export function tilesOf(config: CollectionConfig | null | undefined, menuItems: Record<string, MenuItem>) {
  return (config?.items ?? []).flatMap(({ id, type, hideFolders }): CollectionTile | [] => {
    const link = menuItems[id]
    if (!link || (link.desktopOnly && isNativeShell())) return []
    // the id of another link may read like that of a room
    const isLink = hideFolders || config?.globalHideFolders || link.linkFormType === 'plugin' || type === 'link'
    return { ...link, linkType: isLink ? CollectionItemType.link : CollectionItemType.room }
  })
}
