import { useQuery } from '@apollo/client/react'
import { GET_GROUP_ROOMS } from '~/graphql/gql/src/groups/query/getGroupRooms'
import { usePagedQuery } from '~/graphql/polyfill/usePagedQuery'
import { useGroupChanges } from '../groupChanges'

interface GroupRoomsOptions {
  groupId: number
  searchValue?: string
}

/** The rooms that are linked to a group, page by page. */
export function useGroupRooms({ groupId, searchValue = '' }: GroupRoomsOptions) {
  const { answer, ...rest } = usePagedQuery(GET_GROUP_ROOMS, {
    input: { groupId, searchValue },
    list: 'rooms',
    fetchPolicy: 'cache-and-network',
  })
  useGroupChanges(() => rest.refetchHeld())
  return { ...rest, data: answer?.rooms ?? undefined }
}

/** Those of the whole list that have been read so far. Asks nothing. */
export const useKnownGroupRooms = ({ groupId }: { groupId: number }) =>
  useQuery(GET_GROUP_ROOMS, { variables: { input: { groupId, searchValue: '' } }, fetchPolicy: 'cache-only' }).data
    ?.getGroupRooms?.rooms ?? []
