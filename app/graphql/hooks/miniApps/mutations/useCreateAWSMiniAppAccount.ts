import type { CreateAWSMiniAppAccountInput } from '~/graphql/gql/generated'
import { CREATE_AWS_MINI_APP_ACCOUNT } from '~/graphql/gql/src/miniApps/mutation/createAWSMiniAppAccount'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

/** Connects an account, and resolves with its id as the list has it, which is to be read again. */
export function useCreateAWSMiniAppAccount() {
  const [createAccount, state] = useChange(async (client, input: CreateAWSMiniAppAccountInput) =>
    String(await sendChange(client, CREATE_AWS_MINI_APP_ACCOUNT, { input })),
  )
  return { createAccount, ...state }
}
