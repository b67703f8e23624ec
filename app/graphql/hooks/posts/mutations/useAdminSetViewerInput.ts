import { ADMIN_SET_VIEWER_INPUT } from '~/graphql/gql/src/posts/mutation/adminSetViewerInput'
import type { ResponseFilter } from '~/graphql/hooks/posts/query/viewerInputStats'
import { anyAnswer, useChange } from '~/graphql/polyfill/useChange'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import { changeAnswer } from './changeAnswer'

/** Answers a post for another member. See `changeAnswer` for what the promise tells. */
export function useAdminSetViewerInput({ postId, userId }: { postId: number; userId: number }) {
  const { stringifyJSON } = useStringifyJSON()
  const [adminSetViewerInput, { loading, error }] = useChange((client, answer: ResponseFilter) => {
    const value = stringifyJSON(answer)
    const outcome = { responseFilter: value, isCheckedIn: false }
    return changeAnswer(client, anyAnswer(ADMIN_SET_VIEWER_INPUT), { postId, userId, value }, outcome)
  })
  return { adminSetViewerInput, loading, error }
}
