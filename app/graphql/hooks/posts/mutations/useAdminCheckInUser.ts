import { ADMIN_CHECK_IN_USER } from '~/graphql/gql/src/posts/mutation/adminCheckUserIn'
import { anyAnswer, useChange } from '~/graphql/polyfill/useChange'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import { changeAnswer } from './changeAnswer'

/** Notes that a member has come to the event. See `changeAnswer` for what the promise tells. */
export function useAdminCheckInUser({ postId, userId }: { postId: number; userId: number }) {
  const { stringifyJSON } = useStringifyJSON()
  const [adminCheckInUser, { loading, error }] = useChange((client) =>
    changeAnswer(
      client,
      anyAnswer(ADMIN_CHECK_IN_USER),
      { postId, userId },
      { isDone: ({ checkedIn }) => !!checkedIn, stringifyJSON },
    ),
  )
  return { adminCheckInUser, loading, error }
}
