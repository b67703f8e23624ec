import type { ApolloCache, Reference } from '@apollo/client'

interface RemovedRoom {
  cache: ApolloCache
  roomId: number
  /** Else it was only left, and stays among the rooms of the tenant. */
  isDeleted: boolean
}

/** Takes a room out of every list of rooms that the cache holds. */
export function removeRoom({ cache, roomId, isDeleted }: RemovedRoom) {
  const gone = cache.identify({ __typename: 'Room', id: roomId })
  const withoutRoom = (rooms: readonly Reference[] | null) => rooms?.filter(({ __ref }) => __ref !== gone) ?? null
  cache.modify({ fields: { getRooms: withoutRoom, ...(isDeleted && { getAllRooms: withoutRoom }) } })
}
