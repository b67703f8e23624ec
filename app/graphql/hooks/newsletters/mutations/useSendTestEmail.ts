/*
 * Sends a test mail with the input just as the caller gives it; unlike creating and updating,
 * nothing is turned into text here.
 */
import type { SendTestEmailInput } from '~/graphql/gql/generated'
import { SEND_TEST_EMAIL } from '~/graphql/gql/src/newsletters/mutation/sendTestEmail'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

/** Rejects when the mail didn't go out. */
export function useSendTestEmail() {
  const [sendTestEmail, state] = useChange((client, input: SendTestEmailInput) =>
    sendChange(client, SEND_TEST_EMAIL, { input }),
  )
  return { sendTestEmail, ...state }
}
