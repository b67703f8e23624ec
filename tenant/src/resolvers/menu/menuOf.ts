import { pick } from 'es-toolkit'
import type { MenuDocument, MenuItem } from '../../../../app/graphql/hooks/menu/MenuDocument.ts'
import type { Data } from '../../data/data.ts'
import type { Member } from '../../data/members.ts'
import type { TenantMenuItem } from '../../data/menu.ts'
import { nameFor } from '../../data/menuNames.ts'
import { pluginsFor } from '../plugins/pluginAccess.ts'
import { chatNameFor } from '../rooms/roomAccess.ts'
import { collectionsFor } from './collectionAccess.ts'

const audiences: Record<Member['adminLevel'], string[]> = { none: [], team: [], app: ['app'], super: ['app', 'super'] }

/** The menu as one member gets it: in the own language, with the own favourites and open categories, without the rooms of others. */
export function menuOf(data: Data, userId: number): MenuDocument {
  const { menu, members, rooms, chats } = data
  const { adminLevel, languageCode } = members.find(({ id }) => id === userId)!
  const membersOf = new Map([...rooms, ...chats].map(({ id, memberIds }) => [`l${id}`, memberIds]))
  const links = new Map(
    pluginsFor(data, userId)
      .filter(({ type }) => type === 'MenuLink')
      .map((plugin) => [plugin.id, plugin]),
  )
  const pages = new Map(collectionsFor(data, userId).map((collection) => [collection.id, collection]))
  const isFor = ({ id, audience, pluginId, collectionId }: TenantMenuItem) =>
    (!audience || audiences[adminLevel].includes(audience)) &&
    (membersOf.get(id)?.includes(userId) ?? true) &&
    (!pluginId || links.has(pluginId)) &&
    (!collectionId || pages.has(collectionId))
  const given = Object.values(menu.menuItems).filter(isFor)
  const ids = new Set(given.map(({ id }) => id))

  const roomOf = (itemId: string) => {
    const room = rooms.find(({ id }) => itemId === `l${id}`)
    return room && { value: room.name, iconUrl: room.iconUrl, svgIcon: room.svgIcon ?? null }
  }
  /** A conversation with one other member bears their name and picture. */
  const chatOf = (itemId: string) => {
    const chat = chats.find(({ id }) => itemId === `l${id}`)
    if (!chat) return
    const value = chatNameFor(data, chat, userId)
    if (chat.type === 'chat') return { value }
    const partner = members.find(({ id }) => id !== userId && chat.memberIds.includes(id))
    return { value, config: { user: partner && pick(partner, ['id', 'displayName', 'avatarSrc']) } }
  }
  const pluginOf = (pluginId: number) => {
    const { label, typeSpecificProps: settings } = links.get(pluginId)!
    const { routeAlias, iconUrl, iconName, svgIcon, desktopOnly } = settings
    return {
      value: nameFor(languageCode, label),
      href: `${routeAlias ?? ''}`.replace(/^(?=[^/])/, '/'), // some are stored without it
      iconUrl,
      svgIcon: svgIcon ?? (iconName ? { name: iconName } : null),
      desktopOnly,
    } as Partial<MenuItem>
  }
  const collectionOf = (collectionId: number) =>
    pick(pages.get(collectionId)!, ['value', 'href', 'iconUrl', 'svgIcon']) as Partial<MenuItem>
  const personal = ({ audience, pluginId, collectionId, ...rest }: TenantMenuItem): MenuItem => {
    const item = rest.value ? { ...rest, value: nameFor(languageCode, rest.value) } : rest
    if (pluginId) return { ...item, ...pluginOf(pluginId) }
    if (collectionId) return { ...item, ...collectionOf(collectionId) }
    if (item.__typename === 'Link') return { ...item, ...roomOf(item.id), ...chatOf(item.id) }
    const children = (item.id === 'favoritesSection' ? menu.favorites[userId] : item.children) ?? []
    const expand = menu.openStates[userId]?.[item.id] ?? item.expand
    return { ...item, children: children.filter((id) => ids.has(id)), ...(expand === undefined ? {} : { expand }) }
  }
  return {
    order: menu.order.filter((id) => ids.has(id)),
    menuItems: Object.fromEntries(given.map((item) => [item.id, personal(item)])),
  }
}
