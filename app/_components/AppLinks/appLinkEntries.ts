import { uniqBy } from 'es-toolkit/array'
import type { MenuItem } from '~/graphql/hooks/menu'

/** A tile above the home feed. */
export interface AppLinkEntry {
  t: 'link' | 'room'
  /** Of the menu's link, or of the room that a link leads to. */
  id: string | number
  /** In a member's own list: it stays there. */
  locked?: boolean
  /** In the plugin's list: members can't take it out of theirs. They can't either where this is missing. */
  adminLocked?: boolean
}

/** The stored tiles. Some plugins were stored without any, as an empty record. */
export const appLinkEntriesOf = (stored: unknown): AppLinkEntry[] => (Array.isArray(stored) ? stored : [])

/** The id of the menu's link that a tile shows. */
export const linkIdOf = ({ t, id }: AppLinkEntry) => (t === 'room' ? `l${id}` : String(id))

/** The tiles whose links this member has, each with its link. */
export const findAppLinks = (entries: AppLinkEntry[], menuLinksMap: Record<string, MenuItem>) =>
  uniqBy(entries, linkIdOf).flatMap((entry) => {
    const link = menuLinksMap[linkIdOf(entry)]
    return link ? [{ entry, link }] : []
  })
