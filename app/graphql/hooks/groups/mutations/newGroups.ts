import type { ApolloClient } from '@apollo/client'
import { GET_GROUPS } from '~/graphql/gql/src/groups/query/getGroups'
import { readAnew } from '~/graphql/polyfill/readAnew'

/** One page of them: a group that was just made is there. */
export async function readNewestGroups(client: ApolloClient) {
  const { data } = await readAnew(client, {
    query: GET_GROUPS,
    variables: { input: { searchValue: '', sortBy: 'groupId:desc' } },
    fetchPolicy: 'no-cache', // the cache holds whole lists
  })
  return data?.getGroups?.groups ?? []
}

export const hasName = ({ name }: { name: string | null }, sent: { name: string }) => name === sent.name
