import { compact } from 'es-toolkit/array'
import { useMemo } from 'react'
import { useLazyRoom } from '~/graphql/hooks/rooms/query/useLazyRoom'
import { useRooms } from '~/graphql/hooks/rooms/query/useRooms'
import { getSearchRoomEntity } from '~/graphql/hooks/search/searchHooksIndex'
import type { Finder } from './usePicked'

/** The member's own rooms are known together; public ones that the picker offers beside them are read one by one. */
export function useFindRooms(): Finder {
  const { loading, data: own } = useRooms()
  const { getRoom } = useLazyRoom()
  return useMemo(() => {
    const findRoom = async (roomId: string) =>
      own.find(({ id }) => String(id) === roomId) ?? (await getRoom({ roomId }).catch(() => null))?.getRoom
    return {
      find: loading ? undefined : async (ids) => compact(await Promise.all(ids.map(findRoom))).map(getSearchRoomEntity),
      describe: (id) => getSearchRoomEntity({ id: Number(id), name: id }),
    }
  }, [loading, own, getRoom])
}
