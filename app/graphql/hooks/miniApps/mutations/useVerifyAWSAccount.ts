import type { VerifyAWSAccountInput } from '~/graphql/gql/generated'
import { VERIFY_AWS_ACCOUNT } from '~/graphql/gql/src/miniApps/mutation/verifyAWSAccount'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

/** Asks whether a pair of keys opens an account, and which domains that has. */
export function useVerifyAWSAccount() {
  const [verifyAWSAccount, state] = useChange((client, input: VerifyAWSAccountInput) =>
    sendChange(client, VERIFY_AWS_ACCOUNT, { input }),
  )
  return { verifyAWSAccount, ...state }
}
