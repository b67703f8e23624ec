/*
 * Looks up members by all their ids in a single request, "3,2" for two of them; an answer without
 * a list counts as nobody found.
 */
import { useMemo } from 'react'
import { getSearchUserEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { useUsersByIds } from '~/graphql/hooks/user/query/useUsersByIds'
import type { Finder } from './usePicked'

export function useFindMembers(): Finder {
  const { getUsers } = useUsersByIds()
  return useMemo(
    () => ({
      find: async (ids) => (await getUsers({ userIds: ids.join(',') })).getUsersInfoByIds ?? [],
      describe: (id) => getSearchUserEntity({ id: Number(id) }),
    }),
    [getUsers],
  )
}
