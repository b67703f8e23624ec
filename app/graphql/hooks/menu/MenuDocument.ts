import type { SvgIconRecord } from 'kits/icons/iconIndex'

/** A member's menu as the server hands it over. */
export interface MenuDocument {
  /** The ids at the top. */
  order: string[]
  menuItems: Record<string, MenuItem>
}

export const emptyMenu: MenuDocument = { order: [], menuItems: {} }

/** An empty menu is how some servers answer when they fail. */
export const hasContent = (menu?: MenuDocument | null): menu is MenuDocument =>
  !!menu?.order?.length && Object.keys(menu.menuItems ?? {}).length > 0

/** One record for all kinds; only some of the fields mean something to each. */
export interface MenuItem {
  id: string
  /** A landing zone has no row: its children take its place. `ClearButton` is the client's own "Show All". */
  __typename: 'Category' | 'Link' | 'landingZone' | 'ClearButton'
  /** The label. */
  value?: string
  /** Of categories and landing zones. */
  children?: string[]

  /** Whether the category is open; absent means open. */
  expand?: boolean | 0 | 1
  /** The category offers to create a room or chat in it. */
  allowCreate?: boolean
  creationType?: 'room' | 'chat' | 'directMessage'
  /** Shows the category although it is empty. */
  alwaysVisible?: boolean
  immutable?: boolean
  nestable?: boolean
  visible?: boolean

  /** A path of the client, or the address that a plugin has in it. */
  href?: string
  iconUrl?: string
  /** Wins over the image. */
  svgIcon?: SvgIconRecord | null
  linkFormType?: string
  iconName?: string
  config?: {
    /** With whom the conversation is; their picture replaces the icon. */
    user?: { id: number; avatarSrc?: string; displayName?: string }
    /** The tiles of a collection that is known by its entry alone. */
    items?: { id: string; hideFolders?: boolean | null }[]
    globalHideFolders?: boolean
  }
  /** Left out in the phone shell. */
  desktopOnly?: boolean
}

/** Holds the links that the member has marked with a star. */
export const FAVORITES = 'favoritesSection'
/** Holds what the administrator took out of the menu. */
export const HIDDEN = 'hiddenSection'
