import type { Caller, TenantContext } from '../../context.ts'
import { logChange } from '../../logChange.ts'
import { administratorsOnly } from '../accountRights.ts'
import { tellMenu } from '../rooms/roomAccess.ts'
import { menuOf } from './menuOf.ts'

interface MenuEdit {
  input: {
    order: string[]
    parents: Record<string, string[]>
    extend: Record<string, { title: string; expand: boolean }>
  }
}

export const menu = (tenant: TenantContext) => {
  const { data } = tenant
  const forSuperAdministrators = administratorsOnly(data, 'super')

  const changeFavorites =
    (change: (others: string[], id: string) => string[]) =>
    ({ id }: { id: string }, { userId }: Caller) => {
      const { favorites } = data.menu
      const others = (favorites[userId] ?? []).filter((each) => each !== id)
      favorites[userId] = change(others, id)
      tellMenu(tenant, userId)
      return favorites[userId]
    }

  return {
    getMyMenu: (_: unknown, { userId }: Caller) => menuOf(data, userId),
    addLinkToFavorites: changeFavorites((others, id) => [...others, id]),
    removeLinkFromFavorites: changeFavorites((others) => others),
    toggleCategoryOpenState({ id, isOpen }: { id: string; isOpen: boolean }, { userId }: Caller) {
      const { openStates } = data.menu
      openStates[userId] = { ...openStates[userId], [id]: isOpen }
      return { id, isOpen }
    },

    updateMenuFromEdit: forSuperAdministrators(({ input: { order, parents, extend } }: MenuEdit, { userId }) => {
      const { menu } = data
      const { menuItems } = menu
      const seen = menuOf(data, userId).menuItems
      const isRemoved = (id: string) => seen[id]?.__typename === 'Category' && !(id in parents)
      /** What hung in a removed category takes its place. */
      const lift = (ids: string[] = []): string[] =>
        ids.flatMap((id) => (isRemoved(id) ? lift(menuItems[id]!.children) : id))
      const { favoritesSection: _, ...lists } = parents // the favourites are those of the saving member alone
      const placed = new Set([order, ...Object.values(lists)].flat())
      /** What the edit has put nowhere else. */
      const rest = (held?: string[]) => lift(held).filter((id) => !placed.has(id))

      // What the edit doesn't know stays: rooms without the saving member, and what has come since the menu was read.
      menu.order = [...order, ...rest(menu.order)]
      // The edit tells of landing zones only by what has left them.
      for (const zone of Object.values(menuItems).filter(({ __typename }) => __typename === 'landingZone'))
        zone.children = rest(zone.children)
      for (const [id, children] of Object.entries(lists)) {
        const { title, expand } = extend[id]!
        const held = menuItems[id] ?? { id, __typename: 'Category', expand, immutable: false, nestable: true }
        const value = title === seen[id]?.value ? held.value : title // not what only one language calls it
        menuItems[id] = { ...held, value, children: [...children, ...rest(held.children)] }
      }
      for (const id of Object.keys(menuItems).filter(isRemoved)) delete menuItems[id]
      logChange(tenant, { userId, action: 'update_menu', object: 'settings', logData: { order } })
      tellMenu(tenant)
      return menuOf(data, userId)
    }),
  }
}
