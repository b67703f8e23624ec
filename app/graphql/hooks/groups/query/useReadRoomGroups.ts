import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'
import type { GetGroupsByRoomIdQuery } from '~/graphql/gql/generated'
import { GET_GROUPS_BY_ROOM_ID } from '~/graphql/gql/src/groups/query/getGroupsByRoomId'

export type LinkedGroup = NonNullable<NonNullable<GetGroupsByRoomIdQuery['getGroupsByRoomId']>['groups']>[number]

/** Reads every group that is linked to a room, as it is now: for decisions that one missing group would make wrong. */
export function useReadRoomGroups({ roomId }: { roomId: number | string }) {
  const client = useApolloClient()
  const readRoomGroups = useCallback(async () => {
    const groups: LinkedGroup[] = []
    let cursor: { page: number | null; lastId: number | null } | undefined
    do {
      const { data } = await client.query({
        query: GET_GROUPS_BY_ROOM_ID,
        variables: { input: { searchValue: '', roomId: Number(roomId), cursor } },
        fetchPolicy: 'no-cache', // a list on the screen keeps its pages
      })
      const answer = data?.getGroupsByRoomId
      groups.push(...(answer?.groups ?? []))
      const { page = null, lastId = null, hasMore } = answer?.cursor ?? {}
      cursor = hasMore ? { page, lastId } : undefined
    } while (cursor)
    return groups
  }, [client, roomId])
  return { readRoomGroups }
}
