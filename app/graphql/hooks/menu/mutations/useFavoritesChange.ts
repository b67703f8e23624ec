import type { ApolloCache, TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'
import { changeInTurn } from '~/graphql/polyfill/inTurn'
import { useMutationWithOptimisticResponse } from '~/graphql/polyfill/useMutationWithOptimisticResponse'
import { addRemoveFavoritesInMenu } from '../cacheUpdates/addRemoveFavoritesInMenu'

/**
 * Changes the favourites in the cached menu at once and lets the server follow. Its promise tells whether the server
 * took the change; if not, it is undone and the member has seen the error.
 */
export function useFavoritesChange<Data>(
  document: TypedDocumentNode<Data, { id: string }>,
  { id, action }: { id: string; action: 'add' | 'remove' },
) {
  const { cache } = useApolloClient()
  const [mutate, { loading, error }] = useMutationWithOptimisticResponse(document)
  const change = useCallback(() => {
    const update = (target: ApolloCache) => addRemoveFavoritesInMenu({ client: { cache: target }, id, action })
    const send = async () => !(await mutate({ variables: { id }, update })).error
    return changeInTurn(cache, 'menu', update, send).then(Boolean)
  }, [cache, mutate, id, action])
  return { change, loading, error }
}
