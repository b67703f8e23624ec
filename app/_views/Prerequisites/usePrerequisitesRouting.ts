import { useRouteParams } from 'kits/router/Switch'
import { usePostRouting } from '~/_views/PostViews/usePostRouting'

/** The open post, and the unique id that the posts of the list have in common. */
export function usePrerequisitesRouting() {
  const { isValidPostId, isDraftList, postId } = usePostRouting()
  const { altPostId = '' } = useRouteParams()
  return { isValidPostId, isDraftList, postId, altPostId }
}
