import { useLoadAnew } from 'kits/react-tools/useLoadAnew'
import { useState } from 'react'
import { errorsOf } from '~/graphql/client/errorsOf'
import { GET_COLLECTION_FROM_ID } from '~/graphql/gql/src/collections/query/getCollectionFromId'
import { GET_COLLECTION_FROM_LEGACY_KEY } from '~/graphql/gql/src/collections/query/getCollectionFromLegacyKey'
import { noMenu, useLastMenu } from '~/graphql/hooks/menu'
import { useEntryNews } from '~/graphql/hooks/menu/useEntryNews'
import { useUncached } from './useUncached'

/** The server takes no larger number. */
const LARGEST_ID = 2 ** 31 - 1

/**
 * The collection that an address names: by its id or, in old addresses, by a key, which the server or only the menu knows.
 * A key that nobody knows may have an id at its start. `name` stays the same for as long as the element lives.
 */
export function useCollectionFromAddress(name: string) {
  const { menu, loading: isMenuLoading, error: menuError = noMenu, refetch: readMenu } = useLastMenu()
  const isId = /^\d+$/.test(name)
  const id = Number.parseInt(name, 10)

  const byKey = useUncached(GET_COLLECTION_FROM_LEGACY_KEY, { variables: { key: name }, skip: isId })
  // Some servers answer an unknown key with an error, and again each time that they are asked.
  const [isKeyAnswered, setKeyAnswered] = useState(false)
  if (!isKeyAnswered && (byKey.answer || errorsOf(byKey.error).length)) setKeyAnswered(true)
  const stored = byKey.answer?.getCollectionFromLegacyKey
  const entry = isKeyAnswered ? menu?.menuItems[name] : undefined
  // The entry of a stored collection has no tiles to show meanwhile, or where that couldn't be read.
  const isInMenu = entry?.__typename === 'Link' && !!(byKey.answer || entry.config?.items)
  const known = stored?.id ? stored : isInMenu ? entry : undefined
  const isKeyUnknown = isKeyAnswered && !!menu && !known

  const isAskedById = (isId || isKeyUnknown) && id <= LARGEST_ID
  const byId = useUncached(GET_COLLECTION_FROM_ID, { variables: { id }, skip: !isAskedById })

  const refetch = () =>
    Promise.all([!menu && readMenu(), !isId && byKey.refetch(), isAskedById && byId.refetch()] as const)
  useEntryNews(useLoadAnew(refetch))

  const data = known ?? byId.answer?.getCollectionFromId
  const loading = (!menu && isMenuLoading) || [byKey, byId].some(({ answer, loading }) => !answer && loading)
  return {
    data,
    menu,
    loading,
    /** Why there is nothing to show. */
    error: loading || (data && menu) ? undefined : (byKey.error ?? byId.error ?? (menu ? undefined : menuError)),
    refetch,
  }
}
