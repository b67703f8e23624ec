import { useIsAllowedToEdit } from '~/_components/Post/useIsAllowedToEdit'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { useRoom } from '~/graphql/hooks/rooms/query/useRoom'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import type { PostAction } from './PostAction'
import type { PostMenuItems } from './usePostActionHookMenuItems'

/** Administrators of the tenant may, and owners of the post's room where it lets them. */
export function useMayFeaturePost({ post: { room } }: PostAction) {
  const { isAppAdmin } = useGetMyUserAdminLevel()
  const { data: member } = useUser()
  const isOwner = !!room && !!member?.roomsIdsAdminOf?.includes(room.id)
  // the room's answer matters to its owners only
  const { data } = useRoom({ roomId: isOwner && !isAppAdmin ? room.id : Number.NaN })
  return isAppAdmin || (isOwner && !!data.typeSpecificProps?.roomSettings?.allowRoomOwnersToFeaturePosts)
}

/** What both menus offer to those alone who may edit the post. */
export function useEditorMenuItems({ post, items }: PostAction & { items: PostMenuItems }) {
  const isAllowedToEdit = useIsAllowedToEdit()
  const mayFeature = useMayFeaturePost({ post })
  if (!isAllowedToEdit) return []
  const { clonePostItem, archivePostItem, featurePostItem, deletePostItem, toggleEnableCommentsItem } = items
  if (post.archived) return [archivePostItem, deletePostItem]
  return [
    clonePostItem,
    archivePostItem,
    ...(mayFeature ? [featurePostItem] : []),
    deletePostItem,
    toggleEnableCommentsItem,
  ]
}
