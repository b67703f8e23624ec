import { MoreButton } from '~/_components/Buttons'
import type { PostAction } from '../postActionHooks/PostAction'
import { useHeaderMenuItems } from '../postActionHooks/useHeaderMenuItems'

/** Further actions on the post. */
export function PostMoreButton({ post }: PostAction) {
  const items = useHeaderMenuItems({ post })
  return items.length > 0 && <MoreButton items={items} />
}
