import { useFailureText } from 'kits/settings-theme/failureText'
import { refusalOf } from '~/graphql/client/failurePhrase'

/** Tells why the server has refused to save something; nothing of other failures, which the next try may not meet. */
export function useRefusalText() {
  const failureText = useFailureText()
  return (failure: unknown) => (refusalOf(failure).length ? failureText(failure) : '')
}
