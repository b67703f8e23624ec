/*
 * Loads the rooms of one member and shows them as a paged list. What the query returns besides the
 * rooms goes on to `PagedList` unchanged. That component gets `roomList` as it is, while the rows
 * get an empty array until there is one.
 */
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { PagedList } from '~/_components/PagedList/PagedList'
import { type RoomListType, useRoomList } from '~/graphql/hooks/rooms/query/useRoomList'
import { RoomRows } from './RoomRows'

interface SharedRoomListProps {
  userId: number | string
  /** All rooms that the member is in without it. */
  type?: RoomListType
}

/** The rooms of a member. */
export function SharedRoomList({ userId, type }: SharedRoomListProps) {
  const { roomList, ...query } = useRoomList({ userId, type }, 'cache-and-network')
  return (
    <PagedList
      {...query}
      entries={roomList}
      loadingId="loading"
      whenEmpty={<NoItemsInList labelId="no_rooms_found" defaultText="No rooms yet" />}
    >
      <RoomRows rooms={roomList ?? []} />
    </PagedList>
  )
}
