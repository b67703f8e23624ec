/*
 * Puts a list of posts beside the open post, both chosen by the route unless a type is given.
 */
import { GenericPostList } from '~/_views/ListViews/ListTypes/GenericPostList'
import type { PostListType } from '~/graphql/hooks/posts/query/usePostList'
import { SplitPane } from '~/navigation/SplitPane'
import { PostDetailsComponent } from './PostDetails/PostDetailsComponent'
import { usePostRouting } from './usePostRouting'

interface PostViewsProps {
  type?: PostListType
}

/** A titled list of posts beside the post that is open. */
export default function PostViews({ type }: PostViewsProps) {
  const { isValidPostId, isDraftList } = usePostRouting()
  // A given type wins over the route. With neither there is no list.
  const shown = type ?? (isDraftList ? 'drafts' : undefined)
  // The key mounts a new list when the type changes. Among drafts the details stay away even for a
  // valid id.
  return (
    <SplitPane
      listComponent={shown && <GenericPostList key={shown} type={shown} />}
      detailsComponent={isValidPostId && !isDraftList && <PostDetailsComponent />}
    />
  )
}
