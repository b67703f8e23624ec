import { Column, styled, T6 } from 'kits/settings-theme/themeIndex'
import { DebouncedFilter } from '~/_components/FilterField/DebouncedFilter'
import { UserRows } from '~/_components/ListItems/User/UserRows'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { PagedList } from '~/_components/PagedList/PagedList'
import { Translate } from '~/_translate/Translate'
import { useListReloads } from '~/graphql/hooks/posts/useListReloads'
import { useRoom } from '~/graphql/hooks/rooms/query/useRoom'
import { useUserList } from '~/graphql/hooks/user/query/useUserList'
import { useUserListSubscription } from '~/graphql/hooks/user/subscriptions/useUserListSubscription'

const Count = styled(T6)(({ theme }) => ({ color: theme.color.neutral[500] }))

interface MemberListProps {
  roomId: number | string
  searchValue: string
  onSearchValueChange: (text: string) => void
  showOnlinePresence?: boolean
  /** Keeps clear of what floats over the lower edge. */
  padded?: boolean
}

/** The members of a room and how many there are; it follows what others change. */
export function MemberList({ roomId, searchValue, onSearchValueChange, showOnlinePresence, padded }: MemberListProps) {
  const { userList, refetchHeld, ...query } = useUserList({
    id: roomId,
    filters: searchValue ? { searchValue } : undefined,
    fetchPolicy: 'network-only',
  })
  // Its count of members would be that of the time when the room was opened first.
  const room = useRoom({ roomId: Number(roomId), fetchPolicy: 'cache-and-network' })
  const { totalMembers } = room.data
  const { reloads } = useUserListSubscription({ roomId })
  useListReloads({ reloads }, () => {
    refetchHeld().catch(() => {}) // the list tells of it, or stays as it is
    room.refetch().catch(() => {})
  })
  return (
    <>
      <Column style={{ marginBottom: '0.5rem' }}>
        <Count>
          <Translate id="room_members" />
          {totalMembers != null && `: ${totalMembers}`}
        </Count>
        <DebouncedFilter value={searchValue} onChange={onSearchValueChange} />
      </Column>
      <PagedList
        {...query}
        entries={userList}
        filter={searchValue}
        loadingId="loading_members"
        padded={padded}
        whenEmpty={
          searchValue ? <NoItemsInList /> : <NoItemsInList labelId="no_members_found" defaultText="No members yet" />
        }
      >
        <UserRows users={userList ?? []} roomId={roomId} showOnlinePresence={showOnlinePresence} />
      </PagedList>
    </>
  )
}
