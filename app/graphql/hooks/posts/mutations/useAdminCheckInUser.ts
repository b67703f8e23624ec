import { ADMIN_CHECK_IN_USER } from '~/graphql/gql/src/posts/mutation/adminCheckUserIn'
import { readStatsAgain } from '~/graphql/hooks/posts/query/viewerInputStats'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

/** Notes that a member has come to the event. It rejects when the server refuses. */
export function useAdminCheckInUser({ postId, userId }: { postId: number; userId: number }) {
  const [adminCheckInUser, { loading, error }] = useChange(async (client) => {
    await sendChange(client, ADMIN_CHECK_IN_USER, { input: { postId, userId } })
    void readStatsAgain(client, postId)
  })
  return { adminCheckInUser, loading, error }
}
