import type { ApolloClient } from '@apollo/client'
import { GET_MY_MENU } from '~/graphql/gql/src/menu/query/getMyMenu'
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
    const favorites = menu?.menuItems?.[FAVORITES]
    if (!favorites) return
    const others = (favorites.children ?? []).filter((child) => child !== id)
    // Written also when nothing changes: an optimistic layer that gets no value anew goes on showing its old one.
    const children = action === 'add' ? [...others, id] : others
    return { getMyMenu: { ...menu, menuItems: { ...menu.menuItems, [FAVORITES]: { ...favorites, children } } } }
  })
}
