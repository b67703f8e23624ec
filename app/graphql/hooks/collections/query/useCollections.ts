/*
 * Reads the list of collections past the cache, with `isAnswered` to tell an empty list from one
 * that hasn't come yet.
 */
import type { GetCollectionsQuery } from '~/graphql/gql/generated'
import { GET_COLLECTIONS } from '~/graphql/gql/src/collections/query/getCollections'
import { useUncached } from './useUncached'

export type CollectionDetails = NonNullable<GetCollectionsQuery['getCollections']>[number]
/**
 * One shared array, so that `data` stays the same object from render to render while there is no
 * list.
 */
const none: CollectionDetails[] = []

/** Every collection, for administrators. */
export function useCollections() {
  const { answer, ...read } = useUncached(GET_COLLECTIONS, { variables: {} })
  return { ...read, data: answer?.getCollections ?? none, isAnswered: !!answer }
}
