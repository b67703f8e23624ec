import type { PostAction } from './PostAction'
import { useEditorMenuItems } from './useEditorMenuItems'
import { usePostActionHookMenuItems } from './usePostActionHookMenuItems'

/** The rows of the menu that floats over a post, where sharing has a button of its own. */
export function useFloatingMenuItems({ post }: PostAction) {
  const items = usePostActionHookMenuItems({ post })
  const forEditors = useEditorMenuItems({ post, items })
  return [items.bookmarkPostItem, items.createPrivateMessageItem, items.reportPostItem, ...forEditors]
}
