/*
 * Shows how often a post was viewed, and hands the widget the hook for its readers.
 */
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { usePostViewsAndUnreads, usePostViewsCount } from '~/graphql/hooks/posts/postsHooksIndex'
import { toViewsCount, ViewsWidget, ViewsWidgetContextProvider } from '../widgets'

interface PostViewsWidgetProps {
  postId: number
}

/**
 * A component of its own, so that the count is asked for only if the wrapper renders its children.
 * "network-only" goes to the server even when the cache has a count.
 */
function CountedViews({ postId }: PostViewsWidgetProps) {
  const count = toViewsCount(usePostViewsCount({ postId }, 'network-only'))
  return (
    <ViewsWidgetContextProvider viewsCount={count} fromPostFooter>
      <ViewsWidget id={postId} useViewsUnreadsHook={usePostViewsAndUnreads} />
    </ViewsWidgetContextProvider>
  )
}

/** The readers of the open post. */
export const PostViewsWidget = (post: PostViewsWidgetProps) => (
  <ShowHideWrapper id="views-widget">
    <CountedViews {...post} />
  </ShowHideWrapper>
)
