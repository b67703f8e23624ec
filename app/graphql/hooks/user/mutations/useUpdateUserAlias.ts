import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { UPDATE_USER_ALIAS } from '~/graphql/gql/src/users/mutation/updateUserAlias'

export function useUpdateUserAlias({ userId }: { userId: number }) {
  const [mutate, { loading, error }] = useMutation(UPDATE_USER_ALIAS)
  const updateUserAlias = useCallback(
    ({ alias }: { alias: string }) => mutate({ variables: { input: { userId, alias } } }),
    [mutate, userId],
  )
  return { updateUserAlias, loading, error }
}
