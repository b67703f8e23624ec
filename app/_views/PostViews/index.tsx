import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'

const titles = {
  bookmarks: <ScreenTitle id="bookmarks" defaultText="Bookmarks" />,
  featuredPosts: <ScreenTitle id="featured_posts" defaultText="Featured posts" />,
  privatePosts: <ScreenTitle id="private_posts" defaultText="Private posts" />,
  scheduledPostDrafts: <ScreenTitle id="scheduled_posts" defaultText="Scheduled posts" />,
}

interface PostViewsProps {
  /** Which list of posts. */
  type: keyof typeof titles
}

export default function PostViews({ type }: PostViewsProps) {
  return titles[type]
}
