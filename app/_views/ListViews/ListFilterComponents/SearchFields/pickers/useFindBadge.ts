/*
 * Looks up the badge whose id a picker holds; of the ids given only the first is read.
 */
import { useMemo } from 'react'
import { useLazyBadgeDetails } from '~/graphql/hooks/badges/query/useLazyBadgeDetails'
import { getSearchBadgeEntity } from '~/graphql/hooks/search/searchHooksIndex'
import type { Finder } from './usePicked'

export function useFindBadge(): Finder {
  const { getBadgeDetails } = useLazyBadgeDetails()
  // The effect in usePicked depends on the finder, so a new object on each render would repeat the
  // lookup while the picker waits.
  return useMemo(
    () => ({
      find: async ([id = '']) => {
        const { getBadgeDetails: badge } = await getBadgeDetails({ badgeId: Number.parseInt(id, 10) })
        return badge ? [getSearchBadgeEntity(badge)] : []
      },
      describe: (id) => getSearchBadgeEntity({ id: Number(id), name: id }),
    }),
    [getBadgeDetails],
  )
}
