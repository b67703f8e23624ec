import { useCallback } from 'react'
import type { EventTime } from '~/_helpers/time/eventTime'
import { useLazyPostList } from '~/graphql/hooks/posts/query/useLazyPostList'
import { PostListType } from '~/graphql/hooks/posts/query/usePostList'
import { overlaps } from './overlaps'

/** Asks the server for the folder's events. It compares with the first page of them; the server itself knows all. */
export function useCheckForOverlappingEvents({ folderId }: { folderId?: number | null }) {
  const { getPostList } = useLazyPostList()
  const checkForOverlappingEvents = useCallback(
    async (event: EventTime) => {
      if (!folderId) return false
      const posts = await getPostList({ type: PostListType.folders, id: folderId })
      return posts.some((post) => overlaps(event, post?.typeSpecificProps?.datetime))
    },
    [folderId, getPostList],
  )
  return { checkForOverlappingEvents }
}
