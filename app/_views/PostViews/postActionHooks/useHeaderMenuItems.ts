import { useUGCReportingPlugin } from '~/plugins/UGCReporting/useUGCReportingPlugin'
import type { PostAction } from './PostAction'
import { usePostActionHookMenuItems } from './usePostActionHookMenuItems'
import { useWayToAuthor } from './useWayToAuthor'

/** The rows of the menu beside a post's author. */
export function useHeaderMenuItems({ post }: PostAction) {
  const { canMessage, userEmail } = useWayToAuthor({ post })
  const { isPluginActive: canReport } = useUGCReportingPlugin()
  const items = usePostActionHookMenuItems({ post, userEmail })
  if (post.archived) return []
  return [
    items.sharePostItem,
    items.bookmarkPostItem,
    ...(canReport ? [items.reportPostItem] : []),
    ...(canMessage ? [items.createPrivateMessageItem] : []),
    ...(userEmail ? [items.sendEmailToClientItem] : []),
  ]
}
