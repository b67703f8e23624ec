/*
 * Reads and edits the menu in `data.menu`. Favorites and open categories are kept by member id,
 * while `order` and `menuItems` are shared by everybody. Answers are built by `menuOf` for one
 * member, so an edit has to be merged with what that member didn't get to see.
 */
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../context.ts'
import { menuOf } from './menuOf.ts'
import { tellMenu } from './roomAccess.ts'

/**
 * Each key of `parents` except 'favoritesSection' needs its entry in `extend`, which is read
 * without a test.
 */
interface MenuEdit {
  input: {
    order: string[]
    parents: Record<string, string[]>
    extend: Record<string, { title: string; expand: boolean }>
  }
}

export const menu = (tenant: TenantContext) => {
  const { data } = tenant

  // The id is taken out before `change` runs. Removing therefore just returns the others, and
  // adding a favorite again moves it to the end instead of doubling it.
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
      // Merged into the member's states, so the other categories stay as they were.
      openStates[userId] = { ...openStates[userId], [id]: isOpen }
      return { id, isOpen }
    },

    updateMenuFromEdit({ input: { order, parents, extend } }: MenuEdit, { userId }: Caller) {
      if (data.members.find(({ id }) => id === userId)?.adminLevel !== 'super')
        throw new GraphQLError('Only super administrators may change the menu.')
      const { menu } = data
      // Has to be taken before the first change, as it tells later on what the member could have
      // edited.
      const seen = menuOf(data, userId).menuItems
      /** The rooms that the saving member doesn't get stay where they are. */
      const withUnseen = (edited: string[], held: string[] = []) => [...edited, ...held.filter((id) => !(id in seen))]

      // With 'x' unseen, the order b, a saved over a, x, b becomes b, a, x: what is kept goes to
      // the end.
      menu.order = withUnseen(order, menu.order)
      // A category that was seen but is no longer among the parents was removed in the editor.
      // Unseen ones aren't looped over and survive.
      for (const id of Object.keys(seen))
        if (seen[id]!.__typename === 'Category' && !(id in parents)) delete menu.menuItems[id]
      for (const [id, children] of Object.entries(parents)) {
        if (id === 'favoritesSection') continue // those of the saving member alone
        const { title, expand } = extend[id]!
        // An id without an item is a new category and starts from these defaults.
        const held = menu.menuItems[id] ?? { id, __typename: 'Category', expand, immutable: false, nestable: true }
        const value = title === seen[id]?.value ? held.value : title // not what only one language calls it
        menu.menuItems[id] = { ...held, value, children: withUnseen(children, held.children) }
      }
      tellMenu(tenant)
      return menuOf(data, userId)
    },
  }
}
