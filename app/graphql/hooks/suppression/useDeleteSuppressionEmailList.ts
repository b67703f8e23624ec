import type { ApolloClient } from '@apollo/client'
import { createRefusal } from '~/graphql/client/failurePhrase'
import { DELETE_SUPPRESSION_EMAIL_LIST } from '~/graphql/gql/src/suppression/deleteSuppressionEmailList'
import { GET_SUPPRESSION_EMAIL_LIST } from '~/graphql/gql/src/suppression/getSuppressionEmailList'
import { inTurn } from '~/graphql/polyfill/inTurn'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { useChange } from '~/graphql/polyfill/useChange'

/** For an answer without a list: nobody may be left on it, or the server has refused. */
async function readListWithout(client: ApolloClient, emailId: number) {
  const { data } = await readAnew(client, { query: GET_SUPPRESSION_EMAIL_LIST, variables: {} })
  const list = data?.getSuppressionEmailList ?? []
  if (list.some((entry) => entry.emailId === emailId)) throw createRefusal()
  return list
}

/** Has an address written to again. The answers hold the whole list, so an older one must not come last. */
export function useDeleteSuppressionEmailList() {
  const [deleteSuppression, state] = useChange((client, emailId: number) =>
    inTurn('suppressed addresses', async () => {
      const { data } = await client.mutate({
        mutation: DELETE_SUPPRESSION_EMAIL_LIST,
        variables: { input: { emailId } },
      })
      const list = data?.deleteSuppressionEmailList ?? (await readListWithout(client, emailId))
      client.cache.writeQuery({ query: GET_SUPPRESSION_EMAIL_LIST, data: { getSuppressionEmailList: list } })
      return list
    }),
  )
  return { deleteSuppression, ...state }
}
