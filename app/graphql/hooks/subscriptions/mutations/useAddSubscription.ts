/*
 * Follows something by its id, which serves twice: as `subscription` in the input for the server,
 * and to mark the cached item as followed.
 */
import { useCallback } from 'react'
import { ADD_SUBSCRIPTION } from '~/graphql/gql/src/subscriptions/mutation/addSubscription'
import { type FollowOptions, useFollowChange } from './useFollowChange'

export function useAddSubscription(options: FollowOptions) {
  const [change, { loading, error }] = useFollowChange(ADD_SUBSCRIPTION, true, options)
  const subscribe = useCallback(
    ({ subscription }: { subscription: number }) => change(subscription, { subscription }),
    [change],
  )
  return { subscribe, loading, error }
}
