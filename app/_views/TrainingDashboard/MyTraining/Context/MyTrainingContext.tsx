import { createContext, type ReactNode, useContext, useReducer } from 'react'
import { withProviderAroundModals } from '~/_components/Modals/withProviderAroundModals'
import { DEFAULT_INITIAL_STATE, MyTrainingActionType, type MyTrainingStatusType, reducer } from './myTrainingState'

function useMyTrainingState() {
  const [state, dispatch] = useReducer(reducer, DEFAULT_INITIAL_STATE)
  return {
    ...state,
    onSetStatusType: (statusType: MyTrainingStatusType) =>
      dispatch({ type: MyTrainingActionType.setStatusType, statusType }),
    onSearchValue: (searchValue: string) => dispatch({ type: MyTrainingActionType.setSearchValue, searchValue }),
  }
}

const MyTrainingContext = createContext<ReturnType<typeof useMyTrainingState> | null>(null)

/** Only for what stands within the screen. */
export const useMyTrainingContext = () => useContext(MyTrainingContext)!

export const MyTrainingContextProvider = ({ children }: { children: ReactNode }) => (
  <MyTrainingContext value={useMyTrainingState()}>{children}</MyTrainingContext>
)

export const withMyTrainingContextProvider = withProviderAroundModals(MyTrainingContextProvider)
