import { useMemo } from 'react'
import { GET_GROUPS } from '~/graphql/gql/src/groups/query/getGroups'
import { usePagedQuery } from '~/graphql/polyfill/usePagedQuery'
import { useGroupChanges } from '../groupChanges'
import { useReadGroup } from './useGroup'

export const GroupSortBy = {
  groupIdDesc: 'groupId:desc',
  groupIdAsc: 'groupId:asc',
  groupNameSortDesc: 'groupNameSort:desc',
  groupNameSortAsc: 'groupNameSort:asc',
} as const
export type GroupSortBy = (typeof GroupSortBy)[keyof typeof GroupSortBy]

/** Groups by rules are `userAttributes` in their records, and `all` is a choice of the screens alone. */
export const GroupTypeFilter = {
  all: 'all',
  local: 'local',
  sync: 'sync',
  user_attributes: 'user_attributes',
  system: 'system',
} as const
export type GroupTypeFilter = keyof typeof GroupTypeFilter

interface GroupsOptions {
  searchValue?: string
  sortBy?: GroupSortBy
  /** Each order of them makes a list of its own; an empty one finds nothing. */
  groupTypes?: GroupTypeFilter[]
}

/** The groups of the tenant, page by page. */
export function useGroups({ searchValue = '', sortBy, groupTypes }: GroupsOptions = {}) {
  const input = useMemo(() => ({ searchValue, sortBy, groupTypes }), [searchValue, sortBy, groupTypes])
  const { answer, ...rest } = usePagedQuery(GET_GROUPS, { input, list: 'groups', fetchPolicy: 'cache-and-network' })
  const readGroup = useReadGroup()
  useGroupChanges((linksOf) => (linksOf ? readGroup(linksOf) : rest.refetchHeld()))
  return { ...rest, data: answer?.groups ?? undefined }
}
