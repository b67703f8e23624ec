import { ACCEPT_TERMS_AND_CONDITIONS } from '~/graphql/gql/src/users/mutation/acceptTermsAndConditions'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { showClientSettings } from './showClientSettings'

export function useAcceptTermsAndConditions() {
  const [acceptTermsAndConditions, state] = useChange(async (client) => {
    const settings = await sendChange(client, ACCEPT_TERMS_AND_CONDITIONS, {})
    showClientSettings(client.cache, settings)
    return settings
  })
  return { acceptTermsAndConditions, ...state }
}
