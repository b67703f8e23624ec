import { useFetchWhenIdle } from 'kits/loaders/useFetchWhenIdle'
import { useHistory } from 'kits/router/AppRouter'
import { useRouteParams } from 'kits/router/Switch'
import { useEffect } from 'react'
import { WebParsedContent } from '~/_components/HTMLContent/MessageHTMLContent'
import { useQueryParams } from '~/_helpers/location/useQueryParams'
import { LazyOpenPost } from './PostDetails/LazyOpenPost'
import { pathOfList } from './pathOfList'

/** What the address says of the post to show; the details pane of a phone follows the address by itself. */
export function usePostRouting() {
  const params = useRouteParams()
  const { status } = useQueryParams()
  const history = useHistory()
  // whoever shows a list is asked for a post next, and that has a text
  useFetchWhenIdle(LazyOpenPost)
  useFetchWhenIdle(WebParsedContent)
  const postId = Number.parseInt(`${params.postId}`, 10)
  const isValidPostId = !Number.isNaN(postId)

  // An address that names no post is that of the list.
  useEffect(() => {
    if (isValidPostId || params.postId === undefined) return
    const { pathname, search } = history.location
    history.replace(`${pathOfList(pathname)}${search}`)
  }, [isValidPostId, params.postId, history])

  return {
    isValidPostId,
    isDraftList: status === 'draft',
    postId,
    roomId: Number.parseInt(`${params.roomId}`, 10),
  }
}
