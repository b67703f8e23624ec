import type { ApolloClient, Reference } from '@apollo/client'
import { GET_FORMS } from '~/graphql/gql/src/forms/query/getForms'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { settleInList } from '~/graphql/polyfill/settleInList'

interface FormsChange {
  client: ApolloClient
  /** Copied or deleted. */
  formId: number
  isDeleted?: boolean
}

export const readFormsAgain = (client: ApolloClient) =>
  void readAnew(client, { query: GET_FORMS, variables: {} }).catch(() => {})

/** After a change that has succeeded: the list shows it at once, whether or not it can be read anew. */
export function changeForms({ client, formId, isDeleted }: FormsChange) {
  const { cache } = client
  const id = cache.identify({ __typename: 'Form', id: formId })!
  cache.modify({
    fields: { getForms: (forms: readonly Reference[] | null) => settleInList(forms ?? [], id, !isDeleted) },
  })
  readFormsAgain(client)
}
