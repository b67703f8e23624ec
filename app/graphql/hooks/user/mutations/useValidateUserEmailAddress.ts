import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { VALIDATE_USER_EMAIL_ADDRESS } from '~/graphql/gql/src/users/mutation/validateUserEmailAddress'

export function useValidateUserEmailAddress() {
  const [mutate, { loading, error }] = useMutation(VALIDATE_USER_EMAIL_ADDRESS)
  const validateUserEmailAddress = useCallback(
    ({ emailId }: { emailId: number }) => mutate({ variables: { emailId } }),
    [mutate],
  )
  return { validateUserEmailAddress, loading, error }
}
