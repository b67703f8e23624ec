import { usePostListRefetchContext } from '~/graphql/hooks/posts/PostListRefetchContext'
import { useSplitPaneContext } from '~/navigation/SplitPane'

/** Has the list beside the drawer, that of the drafts and those of the keys load anew: a draft has become a post. */
export function useRefetchPostLists() {
  const { setShouldRefetchList } = useSplitPaneContext()
  const lists = usePostListRefetchContext()
  return (...keys: string[]) => {
    setShouldRefetchList(true)
    lists?.setShouldRefetchPostList([...keys, 'drafts'].map((key) => ({ key, shouldRefetch: true })))
  }
}
