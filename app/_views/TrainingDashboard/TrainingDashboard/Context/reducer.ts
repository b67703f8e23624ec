/*
 * Computes the next dashboard state from an action. Each case copies the state and replaces one
 * field, so the old object is never changed.
 */
import { type TrainingDashboardAction, TrainingDashboardActionType, type TrainingDashboardState } from './types'

export function reducer(state: TrainingDashboardState, action: TrainingDashboardAction): TrainingDashboardState {
  switch (action.type) {
    case TrainingDashboardActionType.setViewType:
      return { ...state, viewType: action.viewType }
    case TrainingDashboardActionType.setStatusType:
      return { ...state, statusType: action.statusType }
    case TrainingDashboardActionType.setSearchValue:
      return { ...state, searchValue: action.searchValue }
    // Leaves searchValues alone: values of fields no longer selected stay until
    // setFieldSearchValues replaces them.
    case TrainingDashboardActionType.setFields:
      return { ...state, selectedFields: action.selectedFields }
    case TrainingDashboardActionType.setFieldSearchValues:
      return { ...state, searchValues: action.searchValues }
    // An unknown type throws instead of passing unnoticed.
    default:
      throw new Error()
  }
}
