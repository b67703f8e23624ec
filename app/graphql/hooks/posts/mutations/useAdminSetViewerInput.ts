/*
 * Sends the answer through `changeAnswer` and gives it the test by which the statistics show
 * whether a change with a lost answer has arrived.
 */
import { ADMIN_SET_VIEWER_INPUT } from '~/graphql/gql/src/posts/mutation/adminSetViewerInput'
import type { ResponseFilter, ViewerInputStatsUser } from '~/graphql/hooks/posts/query/viewerInputStats'
import { parseJSON } from '~/graphql/polyfill/parseJSON'
import { anyAnswer, useChange } from '~/graphql/polyfill/useChange'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import { changeAnswer } from './changeAnswer'

/** Answers a post for another member. See `changeAnswer` for what the promise tells. */
export function useAdminSetViewerInput({ postId, userId }: { postId: number; userId: number }) {
  const { stringifyJSON } = useStringifyJSON()
  const [adminSetViewerInput, { loading, error }] = useChange((client, answer: ResponseFilter) => {
    const value = stringifyJSON(answer)
    // Both sides are compared as text, so 1 and "1" are the same answer. A member who is checked
    // in doesn't count as having it, whatever the response says.
    const isDone = ({ response, checkedIn }: ViewerInputStatsUser) =>
      `${parseJSON(response)}` === `${answer}` && !checkedIn
    return changeAnswer(client, anyAnswer(ADMIN_SET_VIEWER_INPUT), { postId, userId, value }, { isDone, stringifyJSON })
  })
  return { adminSetViewerInput, loading, error }
}
