import type { ApolloClient } from '@apollo/client'
import { GET_FORMS } from '~/graphql/gql/src/forms/query/getForms'
import { readAnew } from '~/graphql/polyfill/readAnew'

/** The change has succeeded, whether or not the list can be read. */
export const readFormsAgain = (client: ApolloClient) =>
  void readAnew(client, { query: GET_FORMS, variables: {} }).catch(() => {})
