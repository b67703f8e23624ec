import type { CreateAWSMiniAppAccountInput } from '~/graphql/gql/generated'
import { CREATE_AWS_MINI_APP_ACCOUNT } from '~/graphql/gql/src/miniApps/mutation/createAWSMiniAppAccount'
import { GET_MINI_APP_ACCOUNTS } from '~/graphql/gql/src/miniApps/query/getMiniAppAccounts'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

/** Connects an account, and resolves with its id. The list hears of it a moment later. */
export function useCreateAWSMiniAppAccount() {
  const [createAccount, state] = useChange(async (client, input: CreateAWSMiniAppAccountInput) => {
    const id = await sendChange(client, CREATE_AWS_MINI_APP_ACCOUNT, { input })
    void readAnew(client, { query: GET_MINI_APP_ACCOUNTS, variables: {} }).catch(() => {})
    return String(id) // lists have it as a text
  })
  return { createAccount, ...state }
}
