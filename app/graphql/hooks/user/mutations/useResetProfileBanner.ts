import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { RESET_PROFILE_BANNER } from '~/graphql/gql/src/users/mutation/resetProfileBanner'

export function useResetProfileBanner({ userId }: { userId: number }) {
  const [mutate, { loading, error }] = useMutation(RESET_PROFILE_BANNER)
  const resetProfileBanner = useCallback(() => mutate({ variables: { userId } }), [mutate, userId])
  return { resetProfileBanner, loading, error }
}
