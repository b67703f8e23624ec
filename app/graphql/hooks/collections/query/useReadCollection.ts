import type { ApolloClient } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'
import { GET_COLLECTIONS } from '~/graphql/gql/src/collections/query/getCollections'
import { newestAnswer } from '~/graphql/polyfill/useLazyQuery'

/** All of them as administrators get them. */
export async function readCollections(client: ApolloClient) {
  const { data } = await client.query({ query: GET_COLLECTIONS, fetchPolicy: 'no-cache', context: newestAnswer })
  return data?.getCollections ?? []
}

/** Asks the server for one collection, which only has the list of all. */
export function useReadCollection() {
  const client = useApolloClient()
  return useCallback(
    async (collectionId: number) => (await readCollections(client)).find(({ id }) => Number(id) === collectionId),
    [client],
  )
}
