import type { ApolloCache, TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'
import { useMutationWithOptimisticResponse } from '~/graphql/polyfill/useMutationWithOptimisticResponse'
import { addRemoveFavoritesInMenu } from '../cacheUpdates/addRemoveFavoritesInMenu'
import { inTurn } from '../inTurn'

let changes = 0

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
    // The whole menu is one value to the cache. So each change lies on those before it and is settled after them, or
    // one that takes long would hide the others.
    const layer = `favorites${++changes}`
    cache.batch({ optimistic: layer, update })
    return inTurn('menu', async () => {
      const answer = await mutate({ variables: { id }, update })
      cache.removeOptimistic(layer)
      return !answer.error
    }).then(Boolean)
  }, [cache, mutate, id, action])
  return { change, loading, error }
}
