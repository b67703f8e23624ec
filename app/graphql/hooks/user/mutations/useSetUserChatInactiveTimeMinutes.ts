import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { SET_USER_CHAT_INACTIVE_TIME_MINUTES } from '~/graphql/gql/src/users/mutation/setUserChatInactiveTimeMinutes'

export function useSetUserChatInactiveTimeMinutes({ userId }: { userId: number }) {
  const [mutate, { loading, error }] = useMutation(SET_USER_CHAT_INACTIVE_TIME_MINUTES)
  const setUserChatInactiveTimeMinutes = useCallback(
    (minutes: number) => mutate({ variables: { input: { userId, minutes } } }),
    [mutate, userId],
  )
  return { setUserChatInactiveTimeMinutes, loading, error }
}
