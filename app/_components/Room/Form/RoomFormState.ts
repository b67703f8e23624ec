import type { SvgIconRecord } from 'kits/icons/iconIndex'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { enumeration } from '~/types/enumeration'

export const RoomVisibility = enumeration('public', 'private')
export type RoomVisibility = keyof typeof RoomVisibility

export interface AutoArchiveRule {
  isActive: boolean
  /** Days without activity; a whole number from 1. */
  daysAfter: number
}

/** What holds where a room says nothing else. */
export const defaultOptions = {
  doNotHideFromHomefeed: false,
  doNotAllowLeaving: false,
  subscribeAllMembers: false,
  hidePostsFromHomefeed: false,
  sortAlpha: false as boolean | string,
  onlyOwnersPost: false,
  prohibitComments: false,
  requestRoom: false,
  wiki: false,
  preventOverlappingEvents: false,
  autoArchive: { isActive: false, daysAfter: 60 } as AutoArchiveRule,
}

/** Options that the client doesn't know stay in, and are sent with the others. */
export type RoomOptions = Partial<typeof defaultOptions> & Record<string, unknown>

export interface RoomFolderEntry {
  /** The server's number, or a text for a folder that it doesn't know yet. */
  id: number | string
  name?: string | null
  /** Its form, as `getSearchFormEntity` makes it. */
  form: SearchEntity
}

/** A room as it is written: to be made, or to be changed. */
export interface RoomFormState {
  /** An address, or the data URL of a picture that was just picked. */
  icon: string
  /** The picked picture itself, which is uploaded when the room is saved. */
  iconFile: File | null
  svgIcon: SvgIconRecord | null
  banner: string
  bannerFile: File | null
  name: string
  /** Rich text. */
  description: string
  visibility: RoomVisibility
  /** As they are stored, with gaps: read them through `readOption`. */
  options: RoomOptions
  defaultPostListOption: string
  defaultDashboardOption?: string
  defaultMobileViewOption: string
  /** Members and groups to be added. */
  owners: SearchEntity[]
  members: SearchEntity[]
  folders: RoomFolderEntry[]
}

export const emptyRoomForm: RoomFormState = {
  icon: '',
  iconFile: null,
  svgIcon: null,
  banner: '',
  bannerFile: null,
  name: '',
  description: '',
  visibility: RoomVisibility.private,
  options: defaultOptions,
  defaultPostListOption: '',
  defaultDashboardOption: '',
  defaultMobileViewOption: 'postList',
  owners: [],
  members: [],
  folders: [],
}

/** An option as it holds, be it stored or not. */
export const readOption = <Name extends keyof typeof defaultOptions>({ options }: RoomFormState, name: Name) =>
  (options[name] ?? defaultOptions[name]) as (typeof defaultOptions)[Name]
