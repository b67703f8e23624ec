import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { SEND_VIEWER_INPUT_REPORT } from '~/graphql/gql/src/posts/mutation/sendViewerInputReport'

/** Has the readers' answers to a post sent to an address. */
export function useSendViewerInputReport({ postId }: { postId: number }) {
  const [mutate, { loading, error }] = useMutation(SEND_VIEWER_INPUT_REPORT)
  const sendViewerInputReport = useCallback(
    (email: string) => mutate({ variables: { input: { postId, email } } }),
    [mutate, postId],
  )
  return { sendViewerInputReport, loading, error }
}
