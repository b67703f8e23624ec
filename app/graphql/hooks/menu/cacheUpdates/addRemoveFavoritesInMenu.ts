import type { ApolloClient } from '@apollo/client'
import { GET_MY_MENU } from '~/graphql/gql/src/menu'
import { FAVORITES, type MenuDocument } from '../MenuDocument'

interface FavoritesChange {
  client: Pick<ApolloClient, 'cache'>
  /** Of the link. */
  id: string
  action: 'add' | 'remove'
}

/** Puts a link at the end of the member's favourites, or takes it out, in the cached menu. */
export function addRemoveFavoritesInMenu({ client: { cache }, id, action }: FavoritesChange) {
  cache.updateQuery({ query: GET_MY_MENU }, (answer) => {
    const menu = answer?.getMyMenu as MenuDocument | undefined
    const favorites = menu?.menuItems[FAVORITES]
    if (!favorites) return
    const held = favorites.children ?? []
    if (held.includes(id) === (action === 'add')) return
    const children = action === 'add' ? [...held, id] : held.filter((child) => child !== id)
    return { getMyMenu: { ...menu, menuItems: { ...menu.menuItems, [FAVORITES]: { ...favorites, children } } } }
  })
}
