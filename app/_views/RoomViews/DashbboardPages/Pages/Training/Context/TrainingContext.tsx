import { createFieldReducer } from 'kits/react-tools/createFieldReducer'
import { createContext, type ReactNode, useContext, useMemo, useReducer } from 'react'
import { withProviderAroundModals } from '~/_components/Modals/withProviderAroundModals'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import type { ProfileFieldOption } from '~/graphql/hooks/forms/query/useProfileFieldsDropdownOptions'
import { usePostPublishedInRoomSubscription } from '~/graphql/hooks/posts/subscriptions/usePostPublishedInRoomSubscription'
import { enumeration } from '~/types/enumeration'

/** The lists take it as it is. */
export const TrainingFilterType = enumeration('all', 'incomplete', 'complete')
export type TrainingFilterType = keyof typeof TrainingFilterType

interface TrainingState {
  searchValue: string
  filterType: TrainingFilterType
  /** The fields of the profile that learners are filtered by, in the order chosen. */
  selectedFields: ProfileFieldOption[]
  /** What is searched for in them, by the field's name. */
  searchValues: Record<string, string>
}
const DEFAULT_INITIAL_STATE: TrainingState = {
  searchValue: '',
  filterType: 'all',
  selectedFields: [],
  searchValues: {},
}

const reducer = createFieldReducer<TrainingState>()({
  updateSearchValue: 'searchValue',
  setFilterType: 'filterType',
  onUpdateFields: 'selectedFields',
  onUpdateSearchValues: 'searchValues',
})

function useTrainingState() {
  const { roomId } = useRoomPostListContext()
  const [state, dispatch] = useReducer(reducer, DEFAULT_INITIAL_STATE)
  const { reloads } = usePostPublishedInRoomSubscription({ roomId })
  // The filter dialog hands over by effects, so they have to stay the same.
  const actions = useMemo(
    () => ({
      onSetType: (filterType: TrainingFilterType) => dispatch({ type: 'setFilterType', filterType }),
      onKeywordChange: (searchValue: string) => dispatch({ type: 'updateSearchValue', searchValue }),
      onFieldsChange: (selectedFields: TrainingState['selectedFields']) =>
        dispatch({ type: 'onUpdateFields', selectedFields }),
      onSearchValuesChange: (searchValues: TrainingState['searchValues']) =>
        dispatch({ type: 'onUpdateSearchValues', searchValues }),
    }),
    [],
  )
  return { ...state, ...actions, roomId, reloads, selectedFilterFieldsCount: state.selectedFields.length }
}

const TrainingContext = createContext<ReturnType<typeof useTrainingState> | null>(null)

/** Only for what stands within the page or its dialogs. */
export const useTrainingContext = () => useContext(TrainingContext)!

export const TrainingContextProvider = ({ children }: { children: ReactNode }) => (
  <TrainingContext value={useTrainingState()}>{children}</TrainingContext>
)

export const withTrainingContextProvider = withProviderAroundModals(TrainingContextProvider)
