import type { ApolloCache, TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { mapValues } from 'es-toolkit'
import { GET_ROOM_WITHOUT_MEMBERS } from '~/graphql/gql/src/rooms/query/getRoomWithoutMembers'
import { findShown } from '~/graphql/polyfill/findArrived'
import { changeInTurn } from '~/graphql/polyfill/inTurn'
import { useMutationWithOptimisticResponse } from '~/graphql/polyfill/useMutationWithOptimisticResponse'
import { changeRoom } from '../cacheUpdates/changeRoom'
import { readMeAgain } from '../readAgain'

/**
 * Sets one of the flags that decide whether home feeds show a room's posts. It shows at once, and never rejects: it tells
 * of a failure. Where only the answer got lost, it resolves at once: to find out may take as long as the line is down.
 */
export function useHomefeedSwitch<Data>(
  document: TypedDocumentNode<Data, { roomId: number }>,
  roomId: number | string,
  flag: Partial<Record<'showPostsInHomefeed' | 'defaultHidePostsFromHomefeed' | 'homefeedRemovalLocked', boolean>>,
) {
  const client = useApolloClient()
  const [mutate, { loading, error }] = useMutationWithOptimisticResponse(document)
  const set = () => {
    const id = Number(roomId)
    const fields = mapValues(flag, (value) => () => value)
    const { showPostsInHomefeed } = flag
    return new Promise<void>((resolve) => {
      const findOut = async (failure: unknown) => {
        resolve()
        const question = { query: GET_ROOM_WITHOUT_MEMBERS, variables: { roomId: id } }
        return findShown(client, question, failure, (room) => !!room.showPostsInHomefeed === showPostsInHomefeed)
      }
      const send = async () => {
        // an open room tells of the member's own choice, not of what holds for all
        const isOwn = showPostsInHomefeed !== undefined
        const answer = await mutate({ variables: { roomId: id }, findOut: isOwn ? findOut : undefined })
        if (answer.data) void readMeAgain(client)
      }
      const show = (cache: ApolloCache) => void changeRoom(cache, id, fields)
      void changeInTurn(client.cache, `home feeds of room ${id}`, show, send).then(resolve)
    })
  }
  return [set, { loading, error }] as const
}
