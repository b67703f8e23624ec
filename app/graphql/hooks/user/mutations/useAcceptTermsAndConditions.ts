import { ACCEPT_TERMS_AND_CONDITIONS } from '~/graphql/gql/src/users/mutation/acceptTermsAndConditions'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

export function useAcceptTermsAndConditions() {
  const [acceptTermsAndConditions, state] = useChange((client) => sendChange(client, ACCEPT_TERMS_AND_CONDITIONS, {}))
  return { acceptTermsAndConditions, ...state }
}
