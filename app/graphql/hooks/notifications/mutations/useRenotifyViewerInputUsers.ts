import { useMutation } from '@apollo/client/react'
import { RENOTIFY_VIEWER_INPUT_USERS } from '~/graphql/gql/src/notifications/mutation/renotifyViewerInputUsers'

/** Notifies those again who gave the post this answer. */
export function useRenotifyViewerInputUsers(variables: { postId: number; viewerInputValue: string }) {
  const [renotifyViewerInputUsers] = useMutation(RENOTIFY_VIEWER_INPUT_USERS, { variables })
  return { renotifyViewerInputUsers }
}
