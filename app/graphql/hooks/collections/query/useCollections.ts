import { useState } from 'react'
import type { GetCollectionsQuery } from '~/graphql/gql/generated'
import { GET_COLLECTIONS } from '~/graphql/gql/src/collections/query/getCollections'
import { useUncached } from './useUncached'

export type CollectionDetails = NonNullable<GetCollectionsQuery['getCollections']>[number]
const none: CollectionDetails[] = []

/** Every collection, for administrators. An answer without a list changes nothing: somebody may be at work on what it holds. */
export function useCollections() {
  const { answer, ...read } = useUncached(GET_COLLECTIONS, { variables: {} })
  const [data, setData] = useState<CollectionDetails[]>()
  const now = answer?.getCollections
  if (now && now !== data) setData(now)
  return { ...read, data: data ?? none, isAnswered: !!data }
}
