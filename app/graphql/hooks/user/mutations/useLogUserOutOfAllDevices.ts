import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { LOG_USER_OUT_OF_ALL_DEVICES } from '~/graphql/gql/src/users/mutation/logUserOutOfAllDevices'

export function useLogUserOutOfAllDevices({ userId }: { userId: number }) {
  const [mutate, { loading, error }] = useMutation(LOG_USER_OUT_OF_ALL_DEVICES)
  const logUserOutOfAllDevices = useCallback(() => mutate({ variables: { userId } }), [mutate, userId])
  return { logUserOutOfAllDevices, loading, error }
}
