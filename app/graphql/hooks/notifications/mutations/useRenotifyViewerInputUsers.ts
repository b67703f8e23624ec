import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { RENOTIFY_VIEWER_INPUT_USERS } from '~/graphql/gql/src/notifications/mutation/renotifyViewerInputUsers'

/** Notifies those again who gave the post this answer. */
export function useRenotifyViewerInputUsers({
  postId,
  viewerInputValue,
}: {
  postId: number
  viewerInputValue: string
}) {
  const [mutate] = useMutation(RENOTIFY_VIEWER_INPUT_USERS)
  const renotifyViewerInputUsers = useCallback(
    () => mutate({ variables: { postId, viewerInputValue } }),
    [mutate, postId, viewerInputValue],
  )
  return { renotifyViewerInputUsers }
}
