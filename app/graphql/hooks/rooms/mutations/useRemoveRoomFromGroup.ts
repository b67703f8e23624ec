/*
 * Unlinks a room from a group and takes each out of the other's cached list. The lists are
 * filtered by id in place of being fetched again, and `sendGroupChange` gets that update as
 * `store`.
 */
import type { ApolloCache } from '@apollo/client'
import { GET_GROUP_ROOMS } from '~/graphql/gql/src/groups/query/getGroupRooms'
import { GET_GROUPS_BY_ROOM_ID } from '~/graphql/gql/src/groups/query/getGroupsByRoomId'
import { REMOVE_ROOM_FROM_GROUP } from '~/graphql/gql/src/rooms/mutation/removeRoomFromGroup'
import { sendGroupChange } from '~/graphql/hooks/groups/groupChanges'
import { useChange } from '~/graphql/polyfill/useChange'

/**
 * A list that is null stays null, so an unknown list doesn't turn into an empty one.
 */
const without = <Entry extends { id: number }>(entries: Entry[] | null, id: number) =>
  entries?.filter((entry) => entry.id !== id) ?? null

/**
 * Unlinks a room. Once the server has answered, it leaves the group's list of rooms, the whole one and that found by
 * `searchValue`, and the group leaves the room's list.
 */
export function useRemoveRoomFromGroup({ groupId }: { groupId: number }) {
  const [removeRoomFromGroup, state] = useChange((client, roomId: number, searchValue: string = '') => {
    const store = (cache: ApolloCache) => {
      // Each search text has its own entry in the cache. The Set keeps equal texts from being
      // handled twice. Where an entry isn't held, the updater returns nothing to write and the
      // cache stays as it is.
      for (const text of new Set(['', searchValue]))
        cache.updateQuery(
          { query: GET_GROUP_ROOMS, variables: { input: { groupId, searchValue: text } } },
          (held) =>
            held?.getGroupRooms && {
              getGroupRooms: { ...held.getGroupRooms, rooms: without(held.getGroupRooms.rooms, roomId) },
            },
        )
      // Only the room's list without a search is changed here, as `searchValue` belongs to the
      // search among the group's rooms.
      cache.updateQuery(
        { query: GET_GROUPS_BY_ROOM_ID, variables: { input: { roomId, searchValue: '' } } },
        (held) =>
          held?.getGroupsByRoomId && {
            getGroupsByRoomId: { ...held.getGroupsByRoomId, groups: without(held.getGroupsByRoomId.groups, groupId) },
          },
      )
    }
    return sendGroupChange(client, REMOVE_ROOM_FROM_GROUP, { input: { roomId, groupId } }, { store, linksOf: groupId })
  })
  return { removeRoomFromGroup, ...state }
}
