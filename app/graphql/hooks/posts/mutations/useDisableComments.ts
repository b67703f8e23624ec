/*
 * Sets `prohibitComments` of a post to true at once, while the mutation is on its way.
 */
import { DISABLE_COMMENTS } from '~/graphql/gql/src/posts/mutation/disableComments'
import { turn } from './changePost'
import { useOptimisticPostMutation } from './useOptimisticPostMutation'

/**
 * Made once outside the hook, so its identity stays the same.
 */
const change = turn('prohibitComments', true)

export function useDisableComments({ postId }: { postId: number }) {
  const [disableComments, { loading, error }] = useOptimisticPostMutation(DISABLE_COMMENTS, postId, change)
  return { disableComments, loading, error }
}
