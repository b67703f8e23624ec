import { createContext, type Dispatch, type ReactNode, type SetStateAction, useContext, useMemo, useState } from 'react'
import {
  type GroupSortBy,
  type GroupTypeFilter,
  useGroupUpdatedSubscription,
} from '~/graphql/hooks/groups/groupsHooksIndex'

export type GroupType = Exclude<GroupTypeFilter, 'all'>

/** In the order in which they are always sent: another one would make another list. */
export const groupTypes: GroupType[] = ['local', 'sync', 'user_attributes', 'system']

interface GroupFilters {
  searchValue?: string
  /** The server's order without it. */
  sortBy?: GroupSortBy
  groupTypes: GroupType[]
}

interface GroupMappingState {
  state: GroupFilters
  setState: Dispatch<SetStateAction<GroupFilters>>
}

const GroupMappingContext = createContext<GroupMappingState | undefined>(undefined)

export const useGroupMappingContext = () => useContext(GroupMappingContext)!

/** What is looked for among the groups, whose records stay up to date as long as it stands. */
export function GroupMappingContextProvider({ children }: { children: ReactNode }) {
  useGroupUpdatedSubscription()
  const [state, setState] = useState<GroupFilters>({ groupTypes })
  return <GroupMappingContext value={useMemo(() => ({ state, setState }), [state])}>{children}</GroupMappingContext>
}
