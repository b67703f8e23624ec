/*
 * Draws the members read so far as gliding rows in a paged list, which also gets the filters and
 * the state of the reading from the context.
 */
import { GlidingRows } from '~/_components/ListItems/GlidingRows'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { PagedList } from '~/_components/PagedList/PagedList'
import { Section } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { usePolicyDashboardContext } from '../Context/PolicyDashboardContext'
import { Member } from './Member'

export function Members() {
  const { users, list, totals, filters } = usePolicyDashboardContext()
  // Once totals are held, the list stays even when a later reading fails, and can tell of that
  // failure itself.
  if (!totals.data && !list.loading) return null // the reason stands in place of the totals
  return (
    <Section>
      <PagedList
        {...list}
        entries={users}
        filter={filters}
        moreId="load_more_members"
        loadingId="loading_members"
        whenEmpty={<NoItemsInList />}
      >
        <GlidingRows ids={users?.map(({ id }) => id) ?? []}>
          {users?.map((user) => (
            <Member key={user.id} user={user} />
          ))}
        </GlidingRows>
      </PagedList>
    </Section>
  )
}
