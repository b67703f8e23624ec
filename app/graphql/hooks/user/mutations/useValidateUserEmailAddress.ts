import { VALIDATE_USER_EMAIL_ADDRESS } from '~/graphql/gql/src/users/mutation/validateUserEmailAddress'
import { useMutationFunction } from '~/graphql/polyfill/useMutationFunction'

export function useValidateUserEmailAddress() {
  const [validateUserEmailAddress, { loading, error }] = useMutationFunction(
    VALIDATE_USER_EMAIL_ADDRESS,
    ({ emailId }: { emailId: number }) => ({ variables: { emailId } }),
  )
  return { validateUserEmailAddress, loading, error }
}
