import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { ADD_NEW_EMAIL } from '~/graphql/gql/src/users/mutation/addNewEmail'

export function useAddNewEmail({ userId }: { userId: number }) {
  const [mutate, { loading, error }] = useMutation(ADD_NEW_EMAIL)
  const addNewEmail = useCallback(
    (address: string) => mutate({ variables: { input: { userId, email: address } } }),
    [mutate, userId],
  )
  return { addNewEmail, loading, error }
}
