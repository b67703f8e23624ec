/*
 * Reads the groups linked to a room through the paged query, and reads the pages held again when a
 * group change is told.
 */
import { GET_GROUPS_BY_ROOM_ID } from '~/graphql/gql/src/groups/query/getGroupsByRoomId'
import { usePagedQuery } from '~/graphql/polyfill/usePagedQuery'
import { useGroupChanges } from '../groupChanges'

interface GroupsOptions {
  roomId: number | string
  searchValue?: string
}

/** The groups that are linked to a room, page by page. */
export function useGroupsByRoomId({ roomId, searchValue = '' }: GroupsOptions) {
  // `Number` gives `'1'` and `1` the same variables, so that both forms of the id ask for the same
  // list.
  const { answer, ...rest } = usePagedQuery(GET_GROUPS_BY_ROOM_ID, {
    input: { searchValue, roomId: Number(roomId) },
    list: 'groups',
    fetchPolicy: 'cache-and-network',
  })
  useGroupChanges(() => rest.refetchHeld())
  return { ...rest, data: answer?.groups ?? undefined }
}
