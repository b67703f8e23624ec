import type { ApolloCache, ObservableQuery, TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'
import type { SubscriptionInput } from '~/graphql/gql/generated'
import { withFolderSubscription, withRoomSubscription } from '~/graphql/hooks/rooms/cacheUpdates/roomSubscription'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { useMutationWithOptimisticResponse } from '~/graphql/polyfill/useMutationWithOptimisticResponse'

export interface FollowOptions {
  /** Whose follows these are. */
  userId: number
  type: 'rooms' | 'folders' | 'members' | 'savedSearches'
  /** Of the folders. */
  roomId?: number
}

interface Mark extends Omit<FollowOptions, 'userId'> {
  id: number
  subscribed: boolean
}

/** Other screens tell by these marks what the signed-in member follows. */
function markFollowed(cache: ApolloCache, { type, id, subscribed, roomId }: Mark) {
  if (type === 'rooms') return withRoomSubscription(id, subscribed)(cache)
  if (type === 'folders') return withFolderSubscription({ roomId: roomId!, folderId: id, subscribed })(cache)
  const __typename = type === 'members' ? 'User' : 'SavedSearch'
  cache.modify({ id: cache.identify({ __typename, id }), fields: { subscribed: () => subscribed } })
}

/** A change of what a member follows. It settles once the follows on the screen have been read anew. */
export function useFollowChange<Data>(
  document: TypedDocumentNode<Data, { input: SubscriptionInput }>,
  subscribed: boolean,
  { userId, type, roomId }: FollowOptions,
) {
  const client = useApolloClient()
  const { data: viewer } = useUser()
  const isOwn = viewer?.id === userId
  const [mutate, { loading, error }] = useMutationWithOptimisticResponse(document)
  const change = useCallback(
    async (id: number, input: Pick<SubscriptionInput, 'subscription' | 'subscriptionId'>) => {
      const { data } = await mutate({
        variables: { input: { userId, type, ...input } },
        fetchPolicy: 'no-cache', // see useSubscriptions
        update: (cache) => void (isOwn && markFollowed(cache, { type, id, subscribed, roomId })),
      })
      const isAbout = ({ queryName }: ObservableQuery) => queryName === 'GetSubscriptions'
      // The list tells of a failure itself: the change has been made.
      if (data) await client.refetchQueries({ include: 'active', onQueryUpdated: isAbout }).catch(() => {})
      return { data }
    },
    [client, mutate, userId, type, roomId, subscribed, isOwn],
  )
  return [change, { loading, error }] as const
}
