import { useDebounce } from 'kits/react-tools/useDebounce'
import { createContext, type ReactNode, useContext, useMemo, useReducer } from 'react'
import { withProviderAroundModals } from '~/_components/Modals/withProviderAroundModals'
import { reducer } from './reducer'
import { DEFAULT_INITIAL_STATE, type TrainingDashboardState, TrainingDashboardActionType as Type } from './types'

function useTrainingDashboardState() {
  const [state, dispatch] = useReducer(reducer, DEFAULT_INITIAL_STATE)
  const onKeywordChange = useDebounce(
    (searchValue: string) => dispatch({ type: Type.setSearchValue, searchValue }),
    800,
  )
  // The filter dialog hands over by effects, so they have to stay the same.
  const actions = useMemo(
    () => ({
      onSetView: (viewType: TrainingDashboardState['viewType']) => dispatch({ type: Type.setViewType, viewType }),
      onSetStatus: (statusType: TrainingDashboardState['statusType']) =>
        dispatch({ type: Type.setStatusType, statusType }),
      onFieldsChange: (selectedFields: TrainingDashboardState['selectedFields']) =>
        dispatch({ type: Type.setFields, selectedFields }),
      onSearchValuesChange: (searchValues: TrainingDashboardState['searchValues']) =>
        dispatch({ type: Type.setFieldSearchValues, searchValues }),
    }),
    [],
  )
  return { ...state, ...actions, onKeywordChange }
}

const TrainingDashboardContext = createContext<ReturnType<typeof useTrainingDashboardState> | null>(null)

/** Only for what stands within the screen or its dialogs. */
export const useTrainingDashboardContext = () => useContext(TrainingDashboardContext)!

export const TrainingDashboardContextProvider = ({ children }: { children: ReactNode }) => (
  <TrainingDashboardContext value={useTrainingDashboardState()}>{children}</TrainingDashboardContext>
)

export const withTrainingDashboardContextProvider = withProviderAroundModals(TrainingDashboardContextProvider)
