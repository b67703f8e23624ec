import { useUGCReportingPlugin } from '~/plugins/UGCReporting/useUGCReportingPlugin'
import type { PostAction } from './PostAction'
import { useEditorMenuItems } from './useEditorMenuItems'
import { usePostActionHookMenuItems } from './usePostActionHookMenuItems'
import { useWayToAuthor } from './useWayToAuthor'

/** The rows of the menu beside a post's author. An archived post has some only for those who may edit it. */
export function useHeaderMenuItems({ post }: PostAction) {
  const { canMessage, userEmail } = useWayToAuthor({ post })
  const { isPluginActive: canReport } = useUGCReportingPlugin()
  const items = usePostActionHookMenuItems({ post, userEmail })
  const forEditors = useEditorMenuItems({ post, items })
  if (post.archived) return forEditors
  return [
    items.sharePostItem,
    items.bookmarkPostItem,
    ...(canReport ? [items.reportPostItem] : []),
    ...(canMessage ? [items.createPrivateMessageItem] : []),
    ...(userEmail ? [items.sendEmailToClientItem] : []),
    ...forEditors,
  ]
}
