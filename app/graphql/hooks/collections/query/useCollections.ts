import { useQuery } from '@apollo/client/react'
import type { GetCollectionsQuery } from '~/graphql/gql/generated'
import { GET_COLLECTIONS } from '~/graphql/gql/src/collections/query/getCollections'

export type CollectionDetails = NonNullable<GetCollectionsQuery['getCollections']>[number]
const none: CollectionDetails[] = []

/**
 * Every collection, for administrators. Tiles and audiences have the ids of links, members and groups: in the cache one
 * collection would show what another one says of them.
 */
export function useCollections() {
  const { loading, error, data, previousData, refetch } = useQuery(GET_COLLECTIONS, { fetchPolicy: 'no-cache' })
  const answer = data ?? previousData
  return { loading, error, data: answer?.getCollections ?? none, isAnswered: !!answer, refetch }
}
