import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { useRoom } from '~/graphql/hooks/rooms/query/useRoom'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import type { PostAction } from './PostAction'

/** Administrators of the tenant may, and owners of the post's room where it lets them. */
export function useMayFeaturePost({ post: { room } }: PostAction) {
  const { isAppAdmin } = useGetMyUserAdminLevel()
  const { data: member } = useUser()
  const isOwner = !!room && !!member?.roomsIdsAdminOf?.includes(room.id)
  // the room's answer matters to its owners only
  const { data } = useRoom({ roomId: isOwner && !isAppAdmin ? room.id : Number.NaN })
  return isAppAdmin || (isOwner && !!data.typeSpecificProps?.roomSettings?.allowRoomOwnersToFeaturePosts)
}
