import { APPROVE_POST } from '~/graphql/gql/src/posts/mutation/approvePost'
import { answered } from '~/graphql/polyfill/useChange'
import { usePostMutation } from './usePostMutation'

/** Lets a post appear that was waiting for this. */
export function useApprovePost({ postId }: { postId: number }) {
  const [approvePost, state] = usePostMutation(APPROVE_POST, postId)
  return { approvePost: () => answered(approvePost()), ...state }
}
