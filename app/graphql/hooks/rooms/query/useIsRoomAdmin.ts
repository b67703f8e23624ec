import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { useUser } from '~/graphql/hooks/user/query/useUser'

/** The member owns the room, or administers the whole tenant. */
export function useIsRoomAdmin({ roomId }: { roomId?: number | string }) {
  const { data: user } = useUser()
  const { isAppAdmin } = useGetMyUserAdminLevel()
  return isAppAdmin || !!user?.roomsIdsAdminOf?.includes(Number(roomId))
}
