/*
 * Describes the dashboard's state, its starting values and the actions that change it. Each action
 * carries a numeric type and the one state field it replaces, which lets the reducer narrow by
 * type.
 */
import type { ProfileFieldOption } from '~/graphql/hooks/forms/query/useProfileFieldsDropdownOptions'
import { enumeration } from '~/types/enumeration'

export const TrainingDashboardViewType = enumeration('courses', 'learners', 'directReports')
/**
 * Shares its name with the constant, so one import serves as both value and type.
 */
export type TrainingDashboardViewType = keyof typeof TrainingDashboardViewType

/** The lists take it as it is. */
export const TrainingDashboardStatusType = enumeration('all', 'incomplete', 'complete')
export type TrainingDashboardStatusType = keyof typeof TrainingDashboardStatusType

export interface TrainingDashboardState {
  viewType: TrainingDashboardViewType
  statusType: TrainingDashboardStatusType
  searchValue: string
  /** The fields of the profile that learners are filtered by, in the order chosen. */
  selectedFields: ProfileFieldOption[]
  /** What is searched for in them, by the field's name. */
  searchValues: Record<string, string>
}

export const DEFAULT_INITIAL_STATE: TrainingDashboardState = {
  viewType: TrainingDashboardViewType.courses,
  statusType: TrainingDashboardStatusType.all,
  searchValue: '',
  selectedFields: [],
  searchValues: {},
}

export const TrainingDashboardActionType = {
  setViewType: 0,
  setStatusType: 1,
  setSearchValue: 2,
  setFields: 3,
  setFieldSearchValues: 4,
} as const
/**
 * Taken out so that typeof yields the literal numbers for the union below.
 */
const { setViewType, setStatusType, setSearchValue, setFields, setFieldSearchValues } = TrainingDashboardActionType

/**
 * Takes the payload's type from the state, so the two can't drift apart. Change<typeof
 * setSearchValue, 'searchValue'> comes to { type: 2 } with { searchValue: string }.
 */
type Change<Type, Field extends keyof TrainingDashboardState> = { type: Type } & Pick<TrainingDashboardState, Field>
export type TrainingDashboardAction =
  | Change<typeof setViewType, 'viewType'>
  | Change<typeof setStatusType, 'statusType'>
  | Change<typeof setSearchValue, 'searchValue'>
  | Change<typeof setFields, 'selectedFields'>
  | Change<typeof setFieldSearchValues, 'searchValues'>
