import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'
import type { GetGroupsByRoomIdQuery } from '~/graphql/gql/generated'
import { GET_GROUPS_BY_ROOM_ID } from '~/graphql/gql/src/groups/query/getGroupsByRoomId'
import { readAllPages } from '~/graphql/polyfill/usePagedQuery'

export type LinkedGroup = NonNullable<NonNullable<GetGroupsByRoomIdQuery['getGroupsByRoomId']>['groups']>[number]

/** Reads every group that is linked to a room, as it is now: for decisions that one missing group would make wrong. */
export function useReadRoomGroups({ roomId }: { roomId: number | string }) {
  const client = useApolloClient()
  const readRoomGroups = useCallback(
    () => readAllPages(client, GET_GROUPS_BY_ROOM_ID, { input: { searchValue: '', roomId: Number(roomId) } }, 'groups'),
    [client, roomId],
  )
  return { readRoomGroups }
}
