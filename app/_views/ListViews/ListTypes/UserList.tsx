/*
 * Lists the members of a room, narrowed by a text that is kept in local state. That state starts
 * with the address's keyword, and changes go back to the address and the room's context only when
 * a keyword from there is erased. Members and the room itself are queried apart, and news from the
 * subscription refetches both.
 */
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { useQueryParams } from '~/_helpers/location/useQueryParams'
import { useUpdateSearchParams } from '~/_helpers/location/useUpdateSearchParams'
import { Translate } from '~/_translate/Translate'
import { useRoomPostListContext } from '~/_views/ListViews/Context/RoomPostListContext'
import { DebouncedFilter } from '~/_views/ListViews/ListFilterComponents'
import { UserRows } from '~/_views/ListViews/ListItems/User/UserRows'
import { PagedList } from '~/_views/ListViews/PagedList/PagedList'
import { useListReloads } from '~/graphql/hooks/posts/useListReloads'
import { useRoom } from '~/graphql/hooks/rooms/query/useRoom'
import { useUserList } from '~/graphql/hooks/user/query/useUserList'
import { useUserListSubscription } from '~/graphql/hooks/user/subscriptions/useUserListSubscription'
import { Filters, ListContent } from './ListContent'

const Head = styled(Filters)({ marginBottom: '0.5rem' })
const Count = styled(T6)(({ theme }) => ({ color: theme.color.neutral[500] }))

/** The members of the open room. The keyword comes with the address; what is typed here stays here. */
export function UserList({ roomId }: { roomId: string }) {
  // `renderComponent` serves here as the sign that the room is ready, so the count is left out
  // until then.
  const { membersLength, renderComponent, onSearchValueChange } = useRoomPostListContext()
  const { q = '' } = useQueryParams()
  const { clear } = useUpdateSearchParams()
  // `q` is merely the starting value: a later change of the address doesn't alter what stands in
  // the field.
  const [searchValue, setSearchValue] = useState(q)
  const handleChange = (text: string) => {
    setSearchValue(text)
    // Opened with `q=ann`, a change to "anna" stays in this list. Erasing the text passes this
    // line and clears the address as well, or a reload would bring the keyword back. If the
    // address had none, there is nothing to clear.
    if (text || !q) return
    clear()
    onSearchValueChange('') // the room's posts had it too
  }

  // An empty text sends no filter at all. 'network-only' asks the server on each opening instead
  // of settling for cached members.
  const { userList, ...query } = useUserList({
    id: roomId,
    filters: searchValue ? { searchValue } : undefined,
    fetchPolicy: 'network-only',
  })
  // Its count of members would be that of the time when the room was opened first.
  const room = useRoom({ roomId: Number(roomId), fetchPolicy: 'cache-and-network' })
  const { reloads } = useUserListSubscription({ roomId })
  // Both are asked again, as the rows and the count come from different queries. Each failure is
  // caught apart, so one doesn't keep the other from being asked.
  useListReloads({ reloads }, () => {
    query.refetch().catch(() => {}) // told by the list
    room.refetch().catch(() => {})
  })

  return (
    <ErrorBoundary>
      <ListContent>
        <Head>
          <Count>
            <Translate id="room_members" />: {renderComponent && membersLength}
          </Count>
          <DebouncedFilter value={searchValue} onChange={handleChange} />
        </Head>
        <PagedList {...query} entries={userList} loadingId="loading_members" padded>
          <UserRows users={userList ?? []} />
        </PagedList>
      </ListContent>
    </ErrorBoundary>
  )
}
