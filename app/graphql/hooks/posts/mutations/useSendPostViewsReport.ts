/*
 * Asks the server to send a report on a post's views; the address comes with each call, the post
 * with the hook.
 */
import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { SEND_POST_VIEWS_REPORT } from '~/graphql/gql/src/posts/mutation/sendPostViewsReport'

export function useSendPostViewsReport({ postId }: { postId: number }) {
  const [mutate, { loading, error }] = useMutation(SEND_POST_VIEWS_REPORT)
  const sendPostViewsReport = useCallback(
    (email: string) => mutate({ variables: { input: { postId, email } } }),
    [mutate, postId],
  )
  return { sendPostViewsReport, loading, error }
}
