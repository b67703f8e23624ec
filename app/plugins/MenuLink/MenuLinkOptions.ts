import type { SvgIconRecord } from 'kits/icons/iconIndex'

/** Hands a property of the member to the outside page. */
export interface LinkParam {
  /** What the page calls it. */
  name: string
  /** The member's property; empty until one is chosen. */
  value: string
}

/** What is stored of a menu link. Only what an administrator has changed is there. */
export interface MenuLinkOptions {
  iconUrl?: string | null
  svgIcon?: SvgIconRecord | null
  /** What earlier links have in place of `svgIcon`: the icon's name alone. */
  iconName?: string | null
  /** Without it the link is an external one; `false` makes `routeAlias` a route of the client itself. */
  isExternalLink?: boolean
  url?: string
  isLinkInUserProfile?: boolean
  profileFieldName?: string
  routeAlias?: string
  sendSession?: boolean
  includeSessionKey?: boolean
  isSSOLink?: boolean
  submitType?: '' | 'POST'
  params?: LinkParam[]
  deepLink?: boolean
  screenType?: string
  desktopOnly?: boolean
  hasCustomMobileUrl?: boolean
  mobileUrl?: string
}

/** Where a link opens. */
export const linkTypeOptions = [
  { value: 'external', label: 'New tab' },
  { value: 'wide', label: 'IFrame (requires https)' },
  { value: 'modal', label: 'Full screen modal' },
]
