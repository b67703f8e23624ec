import { useMemo } from 'react'
import { useRooms } from '~/graphql/hooks/rooms/query/useRooms'
import { getSearchRoomEntity } from '~/graphql/hooks/search/searchHooksIndex'
import type { Finder } from './usePicked'

export function useFindRooms(): Finder {
  const { loading, data } = useRooms()
  return useMemo(
    () => ({
      find: loading
        ? undefined
        : async (ids) => data.filter(({ id }) => ids.includes(String(id))).map(getSearchRoomEntity),
      describe: (id) => getSearchRoomEntity({ id: Number(id), name: id }),
    }),
    [loading, data],
  )
}
