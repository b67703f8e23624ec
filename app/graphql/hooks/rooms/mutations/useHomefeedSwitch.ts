import type { TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { GET_ALL_ROOMS } from '~/graphql/gql/src/rooms/query/getAllRooms'
import { GET_ROOM_WITHOUT_MEMBERS } from '~/graphql/gql/src/rooms/query/getRoomWithoutMembers'
import { findShown } from '~/graphql/polyfill/findArrived'
import { changeInTurn } from '~/graphql/polyfill/inTurn'
import { useMutationWithOptimisticResponse } from '~/graphql/polyfill/useMutationWithOptimisticResponse'
import { changeRoom } from '../cacheUpdates/changeRoom'
import { RoomsQueryVisibility } from '../query/useRooms'
import { readMeAgain } from '../readAgain'

/** The member's own choice, the default of all members, and whether they may change that. */
type Flag = 'showPostsInHomefeed' | 'defaultHidePostsFromHomefeed' | 'homefeedRemovalLocked'

/** Only this list tells what is set for all members. */
const allRooms = { query: GET_ALL_ROOMS, variables: { visibility: RoomsQueryVisibility.publicPrivate } }

/**
 * Sets one of the flags that decide whether home feeds show a room's posts. It shows at once, and until it is clear what has
 * come of it. It never rejects: it tells of a failure.
 */
export function useHomefeedSwitch<Data>(
  document: TypedDocumentNode<Data, { roomId: number }>,
  roomId: number | string,
  flag: Flag,
  value: boolean,
) {
  const client = useApolloClient()
  const [mutate, { loading, error }] = useMutationWithOptimisticResponse(document)
  const set = () => {
    const id = Number(roomId)
    const isSet = (room?: Partial<Record<Flag, boolean | null>>) => !!room?.[flag] === value
    const findOut = (failure: unknown) =>
      flag === 'showPostsInHomefeed'
        ? findShown(client, { query: GET_ROOM_WITHOUT_MEMBERS, variables: { roomId: id } }, failure, isSet)
        : findShown(client, allRooms, failure, (rooms) => isSet(rooms.find((room) => room.id === id)))
    return changeInTurn(
      client.cache,
      `home feeds of room ${id}`,
      (cache) => void changeRoom(cache, id, { [flag]: () => value }),
      async () => {
        const answer = await mutate({ variables: { roomId: id }, findOut })
        if (answer.data) void readMeAgain(client)
        return answer
      },
    )
  }
  return [set, { loading, error }] as const
}
