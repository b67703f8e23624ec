import { APPROVE_POST } from '~/graphql/gql/src/posts/mutation/approvePost'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

/** Lets a post appear that was waiting for this. */
export function useApprovePost({ postId }: { postId: number }) {
  const [approvePost, state] = useChange((client) => sendChange(client, APPROVE_POST, { postId }))
  return { approvePost, ...state }
}
