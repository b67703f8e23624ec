import type { miniAppAccountFieldsFragment } from '~/graphql/gql/generated'
import { GET_MINI_APP_ACCOUNTS } from '~/graphql/gql/src/miniApps/query/getMiniAppAccounts'
import { usePagedQueryWithoutInput } from '~/graphql/polyfill/usePagedQuery'

export type MiniAppAccount = miniAppAccountFieldsFragment

/** The accounts in which the tenant's mini apps run. */
export function useMiniAppAccounts() {
  const { answer, ...list } = usePagedQueryWithoutInput(GET_MINI_APP_ACCOUNTS, {
    list: 'accounts',
    fetchPolicy: 'cache-and-network',
  })
  return { data: answer?.accounts, ...list }
}
