/*
 * Holds the state that the dashboard's parts and dialogs share: the chosen view and the learner
 * filters. The provider calls the state hook once, and whatever stands below reads that one result
 * through the context.
 */
import { createContext, type ReactNode, useContext, useState } from 'react'
import { withProviderAroundModals } from '~/_components/Modals/withProviderAroundModals'
import { useLearnerFilters } from '~/_views/TrainingDashboard/shared/useLearnerFilters'

type TrainingDashboardViewType = 'courses' | 'learners' | 'directReports'

function useTrainingDashboardState() {
  const [viewType, onSetView] = useState<TrainingDashboardViewType>('courses')
  // The filters live beside the view, not within it, so switching views keeps them.
  return { ...useLearnerFilters(), viewType, onSetView }
}

/**
 * Null without a provider, so destructuring the context there throws.
 */
const TrainingDashboardContext = createContext<ReturnType<typeof useTrainingDashboardState> | null>(null)

/** Only for what stands within the screen or its dialogs. */
export const useTrainingDashboardContext = () => useContext(TrainingDashboardContext)!

export const TrainingDashboardContextProvider = ({ children }: { children: ReactNode }) => (
  <TrainingDashboardContext value={useTrainingDashboardState()}>{children}</TrainingDashboardContext>
)

export const withTrainingDashboardContextProvider = withProviderAroundModals(TrainingDashboardContextProvider)
