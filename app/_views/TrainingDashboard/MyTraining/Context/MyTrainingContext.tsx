/*
 * Holds the status and search text of the member's training screen in one state hook and shares
 * them by context. Filters sets them, while Courses and MyTraining read them to decide what to ask
 * for.
 */
import { createContext, type ReactNode, useContext, useState } from 'react'
import { withProviderAroundModals } from '~/_components/Modals/withProviderAroundModals'
import type { TrainingFilterType } from '~/_views/TrainingDashboard/shared/useLearnerFilters'

function useMyTrainingState() {
  const [statusType, onSetStatusType] = useState<TrainingFilterType>('all')
  const [searchValue, onSearchValue] = useState('')
  return { statusType, onSetStatusType, searchValue, onSearchValue }
}

/**
 * null stands for a missing provider. The hook below asserts it away, so destructuring its result
 * outside the provider throws.
 */
const MyTrainingContext = createContext<ReturnType<typeof useMyTrainingState> | null>(null)

/** Only for what stands within the screen. */
export const useMyTrainingContext = () => useContext(MyTrainingContext)!

export const MyTrainingContextProvider = ({ children }: { children: ReactNode }) => (
  <MyTrainingContext value={useMyTrainingState()}>{children}</MyTrainingContext>
)

export const withMyTrainingContextProvider = withProviderAroundModals(MyTrainingContextProvider)
