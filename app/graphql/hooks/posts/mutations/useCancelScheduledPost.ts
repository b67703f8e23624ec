/*
 * Takes the post's id with the call instead of the hook, so one hook can serve a whole list and
 * its callback doesn't change with the post.
 */
import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { CANCEL_SCHEDULED_POST } from '~/graphql/gql/src/posts/mutation/cancelScheduledPost'
import { answered } from '~/graphql/polyfill/useChange'

/** Turns a scheduled post into a draft again. */
export function useCancelScheduledPost() {
  const [mutate, { data, loading, error }] = useMutation(CANCEL_SCHEDULED_POST)
  const cancelScheduledPost = useCallback((postId: number) => answered(mutate({ variables: { postId } })), [mutate])
  return { cancelScheduledPost, data, loading, error }
}
