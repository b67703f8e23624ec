import { SET_USER_CHAT_INACTIVE_TIME_MINUTES } from '~/graphql/gql/src/users/mutation/setUserChatInactiveTimeMinutes'
import { changeInTurn } from '~/graphql/polyfill/inTurn'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

/** Shows when the server has answered, and rejects when it refuses. */
export function useSetUserChatInactiveTimeMinutes({ userId }: { userId: number }) {
  const [setUserChatInactiveTimeMinutes, { loading, error }] = useChange((client, minutes: number) =>
    changeInTurn(
      client.cache,
      `notices of ${userId}`, // the answers to their switches hold it, too
      () => {},
      () => sendChange(client, SET_USER_CHAT_INACTIVE_TIME_MINUTES, { input: { userId, minutes } }),
    ),
  )
  return { setUserChatInactiveTimeMinutes, loading, error }
}
