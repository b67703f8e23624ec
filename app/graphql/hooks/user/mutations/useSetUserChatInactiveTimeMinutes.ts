import { SET_USER_CHAT_INACTIVE_TIME_MINUTES } from '~/graphql/gql/src/users/mutation/setUserChatInactiveTimeMinutes'
import { useMutationFunction } from '~/graphql/polyfill/useMutationFunction'

export function useSetUserChatInactiveTimeMinutes({ userId }: { userId: number }) {
  const [setUserChatInactiveTimeMinutes, { loading, error }] = useMutationFunction(
    SET_USER_CHAT_INACTIVE_TIME_MINUTES,
    (minutes: number) => ({ variables: { input: { userId, minutes } } }),
  )
  return { setUserChatInactiveTimeMinutes, loading, error }
}
