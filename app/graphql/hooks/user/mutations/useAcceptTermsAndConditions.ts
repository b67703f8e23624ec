import { useMutation } from '@apollo/client/react'
import { ACCEPT_TERMS_AND_CONDITIONS } from '~/graphql/gql/src/users/mutation/acceptTermsAndConditions'

export function useAcceptTermsAndConditions() {
  const [acceptTermsAndConditions, { loading, error }] = useMutation(ACCEPT_TERMS_AND_CONDITIONS)
  return { acceptTermsAndConditions, loading, error }
}
