import type { ApolloClient } from '@apollo/client'
import { GET_BLACKLIST } from '~/graphql/gql/src/blacklist/getBlacklist'
import { readAnew } from '~/graphql/polyfill/readAnew'

/** Who is blocked by now, and who was. The list on screen follows. */
export async function readBlacklist(client: ApolloClient) {
  const { data } = await readAnew(client, { query: GET_BLACKLIST, variables: {} })
  return data?.getBlacklist ?? []
}
