/*
 * Reads an account's mini apps through `usePagedQuery`, and returns its paging state beside the
 * list itself, which is undefined as long as there is no answer.
 */
import type { miniAppFieldsFragment } from '~/graphql/gql/generated'
import { GET_MINI_APPS } from '~/graphql/gql/src/miniApps/query/getMiniApps'
import { usePagedQuery } from '~/graphql/polyfill/usePagedQuery'

export type MiniApp = miniAppFieldsFragment

export function useMiniApps({ accountId }: { accountId: number }) {
  const { answer, ...list } = usePagedQuery(GET_MINI_APPS, {
    input: { accountId },
    list: 'apps',
    fetchPolicy: 'cache-and-network',
  })
  return { data: answer?.apps ?? undefined, ...list }
}
