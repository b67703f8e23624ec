import { useDebounce } from 'kits/react-tools/useDebounce'
import { withProvider } from 'kits/react-tools/withProvider'
import { useHistory } from 'kits/router/AppRouter'
import { createContext, type ReactNode, useContext, useMemo, useReducer } from 'react'
import { ModalProvider } from '~/_components/Modals/useModal'
import { reducer } from './reducer'
import {
  DEFAULT_INITIAL_STATE,
  TrainingDashboardActionType,
  type TrainingDashboardState,
  type TrainingDashboardStatusType,
  type TrainingDashboardViewType,
} from './types'

interface TrainingDashboardValue extends TrainingDashboardState {
  onSetView: (viewType: TrainingDashboardViewType) => void
  onSetStatus: (statusType: TrainingDashboardStatusType) => void
  /** The search follows once calls have paused. */
  onKeywordChange: (text: string) => void
  onFieldsChange: (selectedFields: TrainingDashboardState['selectedFields']) => void
  onSearchValuesChange: (searchValues: TrainingDashboardState['searchValues']) => void
}

const TrainingDashboardContext = createContext<TrainingDashboardValue | null>(null)

/** Only for what stands within the screen or its dialogs. */
export const useTrainingDashboardContext = () => useContext(TrainingDashboardContext)!

export function TrainingDashboardContextProvider({ children }: { children: ReactNode }) {
  const [state, dispatch] = useReducer(reducer, DEFAULT_INITIAL_STATE)
  const onKeywordChange = useDebounce(
    (searchValue: string) => dispatch({ type: TrainingDashboardActionType.setSearchValue, searchValue }),
    800,
  )
  // The filter dialog hands its state over by effects that depend on them.
  const operations = useMemo(
    () => ({
      onSetView: (viewType: TrainingDashboardViewType) =>
        dispatch({ type: TrainingDashboardActionType.setViewType, viewType }),
      onSetStatus: (statusType: TrainingDashboardStatusType) =>
        dispatch({ type: TrainingDashboardActionType.setStatusType, statusType }),
      onFieldsChange: (selectedFields: TrainingDashboardState['selectedFields']) =>
        dispatch({ type: TrainingDashboardActionType.setFields, selectedFields }),
      onSearchValuesChange: (searchValues: TrainingDashboardState['searchValues']) =>
        dispatch({ type: TrainingDashboardActionType.setFieldSearchValues, searchValues }),
    }),
    [],
  )
  return (
    <TrainingDashboardContext value={{ ...state, ...operations, onKeywordChange }}>{children}</TrainingDashboardContext>
  )
}

/** The dialogs of the screen read its state, too. */
export const withTrainingDashboardContextProvider = withProvider(({ children }) => (
  <TrainingDashboardContextProvider>
    <ModalProvider history={useHistory()}>{children}</ModalProvider>
  </TrainingDashboardContextProvider>
))
