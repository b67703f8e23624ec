/*
 * Lists the most active posts of the shared report with their views and comments, each row leading
 * to the post within its room. Without a list in the report the table has no rows.
 */
import { decodeReferences } from 'kits/content/decodeReferences'
import { IconImageSvgPreview } from 'kits/icons/iconIndex'
import { useHistory } from 'kits/router/AppRouter'
import type { AppAnalytics } from '~/graphql/hooks/analytics/query/useAppAnalytics'
import { ActivityRow, ActivityTable } from './ActivityTable'
import { useAppAnalyticsContext } from './AppAnalyticsContext'

const postIcon = { name: 'faCommentAlt' }

/**
 * The address needs the room's id, so a post without a room gets no click handler. A count of 0
 * and a missing one both show as a dash, because `||` replaces either.
 */
function ActivePostRow({ postStats }: { postStats: NonNullable<AppAnalytics['activePosts']>[number] }) {
  const { post, views, commentCount } = postStats
  const history = useHistory()
  return (
    <ActivityRow
      icon={<IconImageSvgPreview svgIcon={postIcon} size={80} border="square" />}
      name={decodeReferences(post?.content?.title ?? '')}
      counts={{ views: views || '-', comments: commentCount || '-' }}
      onClick={post?.room ? () => history.push(`/rooms/${post.room?.id}/posts/${post.id}`) : undefined}
    />
  )
}

export const MostActivePosts = () => (
  <ActivityTable labelId="most_active_posts" titles={['post', 'views', 'comments']}>
    {useAppAnalyticsContext().data?.activePosts?.map((postStats) => (
      <ActivePostRow key={postStats.post?.id} postStats={postStats} />
    ))}
  </ActivityTable>
)
