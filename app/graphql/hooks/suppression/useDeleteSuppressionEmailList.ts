import { DELETE_SUPPRESSION_EMAIL_LIST } from '~/graphql/gql/src/suppression/deleteSuppressionEmailList'
import { GET_SUPPRESSION_EMAIL_LIST } from '~/graphql/gql/src/suppression/getSuppressionEmailList'
import { inTurn } from '~/graphql/polyfill/inTurn'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

/** Has an address written to again. The answers hold the whole list, so an older one must not come last. */
export function useDeleteSuppressionEmailList() {
  const [deleteSuppression, state] = useChange((client, emailId: number) =>
    inTurn('suppressed addresses', async () => {
      const list = await sendChange(client, DELETE_SUPPRESSION_EMAIL_LIST, { input: { emailId } })
      client.cache.writeQuery({ query: GET_SUPPRESSION_EMAIL_LIST, data: { getSuppressionEmailList: list } })
      return list
    }),
  )
  return { deleteSuppression, ...state }
}
