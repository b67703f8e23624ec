import { ADD_NEW_EMAIL } from '~/graphql/gql/src/users/mutation/addNewEmail'
import { useMutationFunction } from '~/graphql/polyfill/useMutationFunction'

export function useAddNewEmail({ userId }: { userId: number }) {
  const [addNewEmail, { loading, error }] = useMutationFunction(ADD_NEW_EMAIL, (address: string) => ({
    variables: { input: { userId, email: address } },
  }))
  return { addNewEmail, loading, error }
}
