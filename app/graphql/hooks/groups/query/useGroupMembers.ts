import { useQuery } from '@apollo/client/react'
import { GET_GROUP_MEMBERS } from '~/graphql/gql/src/groups/query/getGroupMembers'
import { usePagedQuery } from '~/graphql/polyfill/usePagedQuery'
import { useGroupChanges } from '../groupChanges'

interface GroupMembersOptions {
  groupId: number
  searchValue?: string
}

/** The members of a group, page by page. */
export function useGroupMembers({ groupId, searchValue = '' }: GroupMembersOptions) {
  const { answer, ...rest } = usePagedQuery(GET_GROUP_MEMBERS, {
    input: { groupId, searchValue },
    list: 'members',
    fetchPolicy: 'cache-and-network',
  })
  useGroupChanges(() => rest.refetchHeld())
  return { ...rest, data: answer?.members ?? undefined }
}

/** Those of the whole list who have been read so far. Asks nothing. */
export const useKnownGroupMembers = ({ groupId }: { groupId: number }) =>
  useQuery(GET_GROUP_MEMBERS, { variables: { input: { groupId, searchValue: '' } }, fetchPolicy: 'cache-only' }).data
    ?.getGroupMembers?.members ?? []
