import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { RESET_PROFILE_AVATAR } from '~/graphql/gql/src/users/mutation/resetProfileAvatar'

export function useResetProfileAvatar({ userId }: { userId: number }) {
  const [mutate, { loading, error }] = useMutation(RESET_PROFILE_AVATAR)
  const resetProfileAvatar = useCallback(() => mutate({ variables: { userId } }), [mutate, userId])
  return { resetProfileAvatar, loading, error }
}
