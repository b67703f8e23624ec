/*
 * Joins two queries: the rooms that match the filter, and the group, which tells the rooms it
 * owns. The list counts as loading while either loads, shows the error of either, and reads both
 * again on a refresh.
 */
import { useState } from 'react'
import { useGroup, useGroupRooms } from '~/graphql/hooks/groups/groupsHooksIndex'
import { LinkList } from '../GroupLinks/LinkList'
import { RoomItem } from './RoomItem'

export function RoomList({ groupId }: { groupId: number }) {
  const [searchValue, setSearchValue] = useState('')
  const { data: rooms, ...query } = useGroupRooms({ groupId, searchValue })
  // Without it nobody could tell which of the rooms the group owns.
  const group = useGroup({ id: groupId })
  // Data once read stays in use even if a later read fails. Only a group without data that is
  // loading or has failed is unknown; then the entries are held back.
  const isUnknown = !group.data && (group.loading || !!group.error)
  const ownerRooms = isUnknown ? undefined : (group.data?.ownerRooms ?? [])
  return (
    <LinkList
      {...query}
      entries={ownerRooms && rooms}
      loading={query.loading || group.loading}
      error={query.error ?? group.error}
      refetch={() => Promise.all([query.refetch(), group.refetch()])}
      searchValue={searchValue}
      onSearchValueChange={setSearchValue}
      countId="smart_count_rooms"
      loadingId="loading_rooms"
      emptyId="no_rooms_found"
    >
      {rooms?.map((room) => (
        <RoomItem key={room.id} {...{ groupId, room, searchValue, ownerRooms }} />
      ))}
    </LinkList>
  )
}
