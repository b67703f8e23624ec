import { useCallback } from 'react'
import { usePostListRefetchContext } from '~/graphql/hooks/posts/PostListRefetchContext'
import { useSplitPaneOperations } from '~/navigation/SplitPane'

/** Has the list beside the post, and those of the keys, load anew: a post has come, gone or moved. */
export function useRefetchPostLists() {
  const panes = useSplitPaneOperations()
  const setShouldRefetchPostList = usePostListRefetchContext()?.setShouldRefetchPostList
  return useCallback(
    (...keys: string[]) => {
      panes?.setShouldRefetchList(true)
      setShouldRefetchPostList?.(keys.map((key) => ({ key, shouldRefetch: true })))
    },
    [panes, setShouldRefetchPostList],
  )
}
