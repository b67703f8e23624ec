import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'
import { GET_COLLECTIONS } from '~/graphql/gql/src/collections/query/getCollections'
import { ownAnswer } from '~/graphql/polyfill/useLazyQuery'

/** Asks the server for one collection as administrators get it: within the list of all. */
export function useReadCollection() {
  const client = useApolloClient()
  return useCallback(
    async (collectionId: number) => {
      const { data } = await client.query({ query: GET_COLLECTIONS, fetchPolicy: 'no-cache', context: ownAnswer })
      return data?.getCollections?.find(({ id }) => Number(id) === collectionId)
    },
    [client],
  )
}
