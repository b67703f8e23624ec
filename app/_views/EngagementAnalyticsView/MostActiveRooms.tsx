/*
 * Lists the most active rooms of the shared report with their views and posts, each row leading to
 * the room's details. Without a list in the report the table has no rows.
 */
import { IconImageSvgPreview } from 'kits/icons/iconIndex'
import { useHistory } from 'kits/router/AppRouter'
import type { AppAnalytics } from '~/graphql/hooks/analytics/query/useAppAnalytics'
import { ActivityRow, ActivityTable } from './ActivityTable'
import { useAppAnalyticsContext } from './AppAnalyticsContext'

/**
 * The room itself may be missing from an entry; then the row has no click handler. Counts of 0 are
 * drawn as a dash, like missing ones.
 */
function ActiveRoomRow({ roomStats }: { roomStats: NonNullable<AppAnalytics['activeRooms']>[number] }) {
  const { room, views, postCount } = roomStats
  const history = useHistory()
  return (
    <ActivityRow
      icon={<IconImageSvgPreview src={room?.iconUrl} svgIcon={room?.svgIcon} size={80} border="square" />}
      name={room?.name}
      counts={{ views: views || '-', posts: postCount || '-' }}
      onClick={room ? () => history.push(`/rooms/${room.id}/details`) : undefined}
    />
  )
}

export const MostActiveRooms = () => (
  <ActivityTable labelId="most_active_rooms" titles={['room', 'views', 'posts']}>
    {useAppAnalyticsContext().data?.activeRooms?.map((roomStats) => (
      <ActiveRoomRow key={roomStats.room?.id} roomStats={roomStats} />
    ))}
  </ActivityTable>
)
