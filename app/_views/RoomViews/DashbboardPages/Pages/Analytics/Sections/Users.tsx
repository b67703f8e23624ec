/*
 * Shows the given members as User rows through ShowMoreList, with a chunk size of ten. An empty
 * list renders nothing at all.
 */
import { ShowMoreList } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import type { ViewingMember } from '~/graphql/hooks/dashboards/query/useAnalyticsDashboard'
import { User } from './User'

export const Users = ({ users }: { users: ViewingMember[] }) =>
  !!users.length && (
    <ShowMoreList data={users} chunkSize={10}>
      {({ items }) => items.map((user) => <User key={user.id} user={user} />)}
    </ShowMoreList>
  )
