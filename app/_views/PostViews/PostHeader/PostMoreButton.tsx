import { useIsAllowedToEdit } from '~/_components/Post/useIsAllowedToEdit'
import type { PostAction } from '../postActionHooks/PostAction'
import { PostMenuButton } from '../postActionHooks/PostMenuButton'
import { useMayFeaturePost } from '../postActionHooks/useEditorMenuItems'
import { useHeaderMenuItems } from '../postActionHooks/useHeaderMenuItems'
import { useWayToAuthor } from '../postActionHooks/useWayToAuthor'

/** Further actions on the post. An archived one has some only for those who may edit it. */
export function PostMoreButton({ post }: PostAction) {
  const isAllowedToEdit = useIsAllowedToEdit()
  // What were asked for only now would bring rows into the open menu, and move the others from under the pointer.
  useWayToAuthor({ post })
  useMayFeaturePost({ post })
  return (!post.archived || isAllowedToEdit) && <PostMenuButton post={post} useItems={useHeaderMenuItems} />
}
