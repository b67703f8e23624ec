/*
 * Sets `prohibitComments` of a post to false at once, while the mutation is on its way.
 */
import { ENABLE_COMMENTS } from '~/graphql/gql/src/posts/mutation/enableComments'
import { turn } from './changePost'
import { useOptimisticPostMutation } from './useOptimisticPostMutation'

/**
 * Made once outside the hook, so its identity stays the same.
 */
const change = turn('prohibitComments', false)

export function useEnableComments({ postId }: { postId: number }) {
  const [enableComments, { loading, error }] = useOptimisticPostMutation(ENABLE_COMMENTS, postId, change)
  return { enableComments, loading, error }
}
