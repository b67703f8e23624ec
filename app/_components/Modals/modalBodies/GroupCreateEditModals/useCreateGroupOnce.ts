import { CombinedGraphQLErrors } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { isEqual } from 'es-toolkit'
import { useRef } from 'react'
import type { CreateGroupInput, groupFieldsFragment as Group } from '~/graphql/gql/generated'
import { GET_GROUPS } from '~/graphql/gql/src/groups/query/getGroups'
import { GroupSortBy, useCreateGroup, useUpdateGroup } from '~/graphql/hooks/groups/groupsHooksIndex'
import { getGroupParams } from './getGroupParams'
import { toGroupState } from './toGroupState'

interface Attempt {
  input: CreateGroupInput
  /** The newest group before it. */
  newestId: number
  /** The group itself, once it has been found. */
  groupId?: number
}

/** What the server tells of a group again: not what kind of directory group it mirrors. */
const comparable = ({ sync, ...input }: CreateGroupInput) => ({ ...input, sync: { ...sync, isOUGroup: undefined } })

/**
 * Makes a group. Where the answer got lost, nobody knows whether there is one by now: the next try looks for it first, and
 * gives it what has been changed since.
 */
export function useCreateGroupOnce() {
  const client = useApolloClient()
  const { createGroup } = useCreateGroup()
  const { updateGroup } = useUpdateGroup()
  const unanswered = useRef<Attempt>(undefined)

  async function readNewest() {
    const { data } = await client.query({
      query: GET_GROUPS,
      variables: { input: { searchValue: '', sortBy: GroupSortBy.groupIdDesc } },
      fetchPolicy: 'no-cache', // a list on the screen keeps its pages
    })
    return data?.getGroups?.groups ?? []
  }

  const findMade = (newest: Group[], { input, newestId }: Attempt) =>
    newest.find(
      (group) => group.id > newestId && isEqual(comparable(getGroupParams(toGroupState(group))), comparable(input)),
    )?.id

  return async (input: CreateGroupInput) => {
    const newest = await readNewest()
    const { current: attempt } = unanswered
    if (attempt) attempt.groupId ??= findMade(newest, attempt)
    if (attempt?.groupId) return updateGroup({ ...input, groupId: attempt.groupId })

    unanswered.current = { input, newestId: newest[0]?.id ?? 0 }
    try {
      return await createGroup(input)
    } catch (failure) {
      if (CombinedGraphQLErrors.is(failure)) unanswered.current = undefined // refused: there is none
      throw failure
    }
  }
}
