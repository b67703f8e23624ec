import { uniq } from 'es-toolkit'
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import type { Plugin } from '../../data/plugins.ts'
import { menuOf } from '../menu/menuOf.ts'
import { pluginsFor } from './pluginAccess.ts'

interface Tile {
  t: string
  id: string
  locked: boolean
}
interface Update {
  input: { pluginId: number; linkIds?: string[] }
}

/** The entry of the menu that a tile opens. */
const linkIdOf = ({ t, id }: Pick<Tile, 't' | 'id'>) => (t === 'room' ? `l${id}` : `${id}`)

/** Tiles that must stay come back to where they were. */
function withKept(tiles: Tile[], held: Tile[], mustStay: (tile: Tile) => boolean) {
  const all = [...tiles]
  for (const [place, tile] of held.entries())
    if (mustStay(tile) && !all.some((other) => linkIdOf(other) === linkIdOf(tile))) all.splice(place, 0, tile)
  return all
}

/** The tiles of a plugin, as a member has arranged them. What administrators have locked can't be removed. */
function tilesFor({ typeSpecificProps, arranged }: Plugin, userId: number) {
  const entries: (Omit<Tile, 'locked'> & { adminLocked?: boolean })[] = Array.isArray(typeSpecificProps)
    ? typeSpecificProps
    : []
  const offered = entries.map(({ t, id, adminLocked = true }): Tile => ({ t, id: `${id}`, locked: adminLocked }))
  const own = arranged?.[userId]?.map(
    (id) => offered.find((tile) => linkIdOf(tile) === id) ?? { t: 'link', id, locked: false },
  )
  return own ? withKept(own, offered, ({ locked }) => locked) : offered
}

export const homefeedApps = ({ data }: TenantContext) => {
  const appsFor = (userId: number) => pluginsFor(data, userId).filter(({ type }) => type === 'HomeFeedApps')
  const recordFor = (plugin: Plugin, userId: number) => ({
    id: plugin.id,
    type: plugin.type,
    label: plugin.label,
    typeSpecificProps: tilesFor(plugin, userId),
  })
  return {
    getPersonalHomefeedApps: (_: unknown, { userId }: Caller) =>
      appsFor(userId).map((plugin) => recordFor(plugin, userId)),

    /** Links that the member doesn't see can be neither added nor removed: they may come back. */
    updatePersonalHomefeedApps({ input: { pluginId, linkIds } }: Update, { userId }: Caller) {
      const plugin = appsFor(userId).find(({ id }) => id === pluginId)
      if (!plugin) throw new GraphQLError('There is no such plugin')
      const { menuItems } = menuOf(data, userId)
      const isSeen = (id: string) => menuItems[id]?.__typename === 'Link'
      const held = tilesFor(plugin, userId)
      const chosen = uniq(linkIds ?? [])
        .filter((id) => isSeen(id) || held.some((tile) => linkIdOf(tile) === id))
        .map((id): Tile => ({ t: 'link', id, locked: false }))
      const tiles = withKept(chosen, held, (tile) => tile.locked || !isSeen(linkIdOf(tile)))
      plugin.arranged = { ...plugin.arranged, [userId]: tiles.map(linkIdOf) }
      return recordFor(plugin, userId)
    },
  }
}
