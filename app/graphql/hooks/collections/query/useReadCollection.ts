import type { ApolloClient } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'
import { GET_COLLECTIONS } from '~/graphql/gql/src/collections/query/getCollections'
import { readAnew } from '~/graphql/polyfill/readAnew'

/** All of them as administrators get them. */
export async function readCollections(client: ApolloClient) {
  const { data } = await readAnew(client, { query: GET_COLLECTIONS, variables: {}, fetchPolicy: 'no-cache' })
  return data?.getCollections ?? []
}

/** Asks the server for one collection, which only has the list of all. */
export const readCollection = async (client: ApolloClient, collectionId: number) =>
  (await readCollections(client)).find(({ id }) => Number(id) === collectionId)

export function useReadCollection() {
  const client = useApolloClient()
  return useCallback((collectionId: number) => readCollection(client, collectionId), [client])
}
