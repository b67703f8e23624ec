/*
 * Describes the filters of the member's training list as a state with a reducer. The start is
 * status 'all' with no search text, and an action replaces one of the two fields while the other
 * is kept.
 */
import { enumeration } from '~/types/enumeration'

/** The list of courses takes it as it is. */
export const MyTrainingStatusType = enumeration('all', 'incomplete', 'complete')
export type MyTrainingStatusType = keyof typeof MyTrainingStatusType

interface MyTrainingState {
  statusType: MyTrainingStatusType
  searchValue: string
}

export const DEFAULT_INITIAL_STATE: MyTrainingState = { statusType: MyTrainingStatusType.all, searchValue: '' }

/**
 * as const keeps 0 and 1 as literal types; by them the compiler knows in the switch which payload
 * an action carries.
 */
export const MyTrainingActionType = { setStatusType: 0, setSearchValue: 1 } as const

type MyTrainingAction =
  | { type: typeof MyTrainingActionType.setStatusType; statusType: MyTrainingStatusType }
  | { type: typeof MyTrainingActionType.setSearchValue; searchValue: string }

export function reducer(state: MyTrainingState, action: MyTrainingAction): MyTrainingState {
  switch (action.type) {
    case MyTrainingActionType.setStatusType:
      return { ...state, statusType: action.statusType }
    case MyTrainingActionType.setSearchValue:
      return { ...state, searchValue: action.searchValue }
    // Reached only by a type outside the union, which the compiler refuses in typed callers.
    default:
      throw new Error()
  }
}
