import { useQuery } from '@apollo/client/react'
import { GET_COLLECTION_FROM_ID } from '~/graphql/gql/src/collections/query/getCollectionFromId'
import { GET_COLLECTION_FROM_LEGACY_KEY } from '~/graphql/gql/src/collections/query/getCollectionFromLegacyKey'
import { useLastMenu } from '~/graphql/hooks/menu'

/**
 * The collection that an address names: by its id or, in old addresses, by a key, which the server or only the menu knows.
 * A key that nobody knows may have an id at its start. Not by the cache, as for `useCollections`.
 */
export function useCollectionFromAddress(name: string) {
  const { menu, loading: isMenuLoading, error: menuError, refetch: readMenu } = useLastMenu()
  const isId = /^\d+$/.test(name)
  const byKey = useQuery(GET_COLLECTION_FROM_LEGACY_KEY, {
    variables: { key: name },
    skip: isId,
    fetchPolicy: 'no-cache',
  })
  const stored = byKey.data?.getCollectionFromLegacyKey
  const entry = stored ? undefined : menu?.menuItems[name]
  const isUnknown = !isId && !!byKey.data && !stored && !!menu && !entry
  const id = isId || isUnknown ? Number.parseInt(name, 10) : Number.NaN
  const byId = useQuery(GET_COLLECTION_FROM_ID, { variables: { id }, skip: Number.isNaN(id), fetchPolicy: 'no-cache' })

  return {
    loading: byKey.loading || byId.loading || (!menu && isMenuLoading),
    error: byKey.error ?? byId.error ?? (menu ? undefined : menuError),
    data: byId.data?.getCollectionFromId ?? stored ?? entry,
    menu,
    async refetch() {
      if (!menu) await readMenu()
      if (!isId) await byKey.refetch()
      if (!Number.isNaN(id)) await byId.refetch()
    },
  }
}
