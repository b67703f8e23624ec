import { useIsAllowedToEdit } from '~/_components/Post/useIsAllowedToEdit'
import type { PostAction } from '../postActionHooks/PostAction'
import { PostMenuButton } from '../postActionHooks/PostMenuButton'
import { useHeaderMenuItems } from '../postActionHooks/useHeaderMenuItems'
import { useWayToAuthor } from '../postActionHooks/useWayToAuthor'

/** Further actions on the post. An archived one has some only for those who may edit it. */
export function PostMoreButton({ post }: PostAction) {
  const isAllowedToEdit = useIsAllowedToEdit()
  useWayToAuthor({ post }) // an address that is read only now would move the rows of the open menu
  return (!post.archived || isAllowedToEdit) && <PostMenuButton post={post} useItems={useHeaderMenuItems} />
}
