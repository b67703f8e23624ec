import { useIsAllowedToEdit } from '~/_components/Post/useIsAllowedToEdit'
import type { PostAction } from './PostAction'
import { useMayFeaturePost } from './useMayFeaturePost'
import type { PostMenuItems } from './usePostActionHookMenuItems'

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
