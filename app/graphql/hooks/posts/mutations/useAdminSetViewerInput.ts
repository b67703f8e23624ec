import { ADMIN_SET_VIEWER_INPUT } from '~/graphql/gql/src/posts/mutation/adminSetViewerInput'
import { type ResponseFilter, readStatsAgain } from '~/graphql/hooks/posts/query/viewerInputStats'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'

/** Answers a post for another member. It rejects when the server refuses. */
export function useAdminSetViewerInput({ postId, userId }: { postId: number; userId: number }) {
  const { stringifyJSON } = useStringifyJSON()
  const [adminSetViewerInput, { loading, error }] = useChange(async (client, answer: ResponseFilter) => {
    const input = { postId, userId, value: stringifyJSON(answer) }
    await sendChange(client, ADMIN_SET_VIEWER_INPUT, { input })
    void readStatsAgain(client, postId)
  })
  return { adminSetViewerInput, loading, error }
}
