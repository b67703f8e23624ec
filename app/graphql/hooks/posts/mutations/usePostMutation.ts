import type { TypedDocumentNode } from '@apollo/client'
import { useChange } from '~/graphql/polyfill/useChange'
import { inTurnOf } from './changePost'

/** Changes a post that shows it only once the server has answered. The result has no data if the member signs out before. */
export function usePostMutation<Data>(mutation: TypedDocumentNode<Data, { postId: number }>, postId: number) {
  return useChange(async (client) => {
    const send = () => client.mutate<Data>({ mutation, variables: { postId } })
    return (await inTurnOf(postId, send)) ?? { data: undefined }
  })
}
