import { decodeReferences } from 'kits/content/decodeReferences'
import { useHistory } from 'kits/router/AppRouter'
import { Cover } from '~/_components/ListItems/Base/Cover'
import type { GetAppAnalyticsQuery } from '~/graphql/gql/generated'
import { ActivityRow, ActivityTable } from './ActivityTable'
import { useAppAnalyticsContext } from './AppAnalyticsContext'

type Analytics = NonNullable<GetAppAnalyticsQuery['getAppAnalytics']>

function ActivePostRow({ postStats }: { postStats: NonNullable<Analytics['activePosts']>[number] }) {
  const { post, views, commentCount } = postStats
  const history = useHistory()
  return (
    <ActivityRow
      icon={<Cover type="post" size={40} />}
      name={decodeReferences(post?.content?.title ?? '')}
      counts={[views || '-', commentCount || '-']}
      onClick={() => history.push(`/rooms/${post?.room?.id}/posts/${post?.id}`)}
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
