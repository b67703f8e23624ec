import type { ApolloCache, TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'
import { GET_MY_MENU } from '~/graphql/gql/src/menu/query/getMyMenu'
import { findShown } from '~/graphql/polyfill/findArrived'
import { changeInTurn } from '~/graphql/polyfill/inTurn'
import { useMutationWithOptimisticResponse } from '~/graphql/polyfill/useMutationWithOptimisticResponse'
import { addRemoveFavoritesInMenu } from '../cacheUpdates/addRemoveFavoritesInMenu'
import { FAVORITES, type MenuDocument } from '../MenuDocument'

/**
 * Changes the favourites in the cached menu at once and lets the server follow. Its promise tells whether the server
 * took the change; if not, it is undone and the member has seen the error.
 */
export function useFavoritesChange<Data>(
  document: TypedDocumentNode<Data, { id: string }>,
  { id, action }: { id: string; action: 'add' | 'remove' },
) {
  const client = useApolloClient()
  const [mutate, { loading, error }] = useMutationWithOptimisticResponse(document)
  const change = useCallback(() => {
    const update = (target: ApolloCache) => addRemoveFavoritesInMenu({ client: { cache: target }, id, action })
    const isDone = ({ menuItems }: MenuDocument) =>
      !!menuItems?.[FAVORITES]?.children?.includes(id) === (action === 'add')
    const findOut = (failure: unknown) => findShown(client, { query: GET_MY_MENU, variables: {} }, failure, isDone)
    const send = async () => !(await mutate({ variables: { id }, update, findOut })).error
    return changeInTurn(client.cache, 'menu', update, send).then(Boolean)
  }, [client, mutate, id, action])
  return { change, loading, error }
}
