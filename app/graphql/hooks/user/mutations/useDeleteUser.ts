import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { DELETE_USER } from '~/graphql/gql/src/users/mutation/deleteUser'

export function useDeleteUser({ userId }: { userId: number }) {
  const [mutate, { loading, error }] = useMutation(DELETE_USER)
  const deleteUser = useCallback(() => mutate({ variables: { userId } }), [mutate, userId])
  return { deleteUser, loading, error }
}
