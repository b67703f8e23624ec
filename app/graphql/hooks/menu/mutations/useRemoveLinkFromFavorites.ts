import { REMOVE_LINK_FROM_FAVORITES } from '~/graphql/gql/src/menu/mutation/removeLinkFromFavorites'
import { useFavoritesChange } from './useFavoritesChange'

/** `removeLink` resolves to false when the server refused; the link is back then and the member has seen the error. */
export function useRemoveLinkFromFavorites({ id }: { id: string }) {
  const {
    change: removeLink,
    loading,
    error,
  } = useFavoritesChange(REMOVE_LINK_FROM_FAVORITES, {
    id,
    action: 'remove',
  })
  return { removeLink, loading, error }
}
