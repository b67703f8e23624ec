import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { PagedList } from '~/_components/PagedList/PagedList'
import { Section } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { usePolicyDashboardContext } from '../Context/PolicyDashboardContext'
import { Member } from './Member'

export function Members() {
  const { users, onFetchMore, completeness, searchValue, roomId, reloads, progress, ...list } =
    usePolicyDashboardContext()
  return (
    <Section>
      <PagedList
        key={`${completeness} ${searchValue}`}
        {...list}
        entries={users}
        fetchMore={onFetchMore}
        moreId="load_more_members"
        loadingId="loading_members"
        whenEmpty={<NoItemsInList />}
      >
        {users?.map((user) => (
          <Member key={user.id} user={user} roomId={roomId} reloads={reloads} />
        ))}
      </PagedList>
    </Section>
  )
}
