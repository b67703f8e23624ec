import { ADD_LINK_TO_FAVORITES } from '~/graphql/gql/src/menu/mutation/addLinkToFavorites'
import { anyAnswer } from '~/graphql/polyfill/useChange'
import { useFavoritesChange } from './useFavoritesChange'

/** `addLink` resolves to false when the server refused; the link is out again then and the member has seen the error. */
export function useAddLinkToFavorites({ id }: { id: string }) {
  const { change, ...state } = useFavoritesChange(anyAnswer(ADD_LINK_TO_FAVORITES), { id, action: 'add' })
  return { addLink: change, ...state }
}
