import { REMOVE_LINK_FROM_FAVORITES } from '~/graphql/gql/src/menu/mutation/removeLinkFromFavorites'
import { anyAnswer } from '~/graphql/polyfill/useChange'
import { useFavoritesChange } from './useFavoritesChange'

/** `removeLink` resolves to false when the server refused; the link is back then and the member has seen the error. */
export function useRemoveLinkFromFavorites({ id }: { id: string }) {
  const { change, ...state } = useFavoritesChange(anyAnswer(REMOVE_LINK_FROM_FAVORITES), { id, action: 'remove' })
  return { removeLink: change, ...state }
}
