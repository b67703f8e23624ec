import { useUser } from '~/graphql/hooks/user/query/useUser'
import { AdminLevel } from '~/types/typesIndex'

/** The member owns the room, or administers the whole tenant. */
export function useIsRoomAdmin({ roomId }: { roomId?: number | string }) {
  const { data: user } = useUser()
  if (!user) return false
  const { adminLevel, roomsIdsAdminOf } = user
  return adminLevel === AdminLevel.super || adminLevel === AdminLevel.app || !!roomsIdsAdminOf?.includes(Number(roomId))
}
