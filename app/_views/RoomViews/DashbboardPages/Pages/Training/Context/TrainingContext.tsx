/*
 * Gathers what the parts of the training page share: the room's id, the learner filters and
 * `reloads`, which comes from the subscription to posts published in the room.
 */
import { createContext, type ReactNode, useContext } from 'react'
import { withProviderAroundModals } from '~/_components/Modals/withProviderAroundModals'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { useLearnerFilters } from '~/_views/TrainingDashboard/shared/useLearnerFilters'
import { usePostPublishedInRoomSubscription } from '~/graphql/hooks/posts/subscriptions/usePostPublishedInRoomSubscription'

function useTrainingState() {
  const { roomId } = useRoomPostListContext()
  // Subscribed to here, so that the totals and the list follow the same value.
  const { reloads } = usePostPublishedInRoomSubscription({ roomId })
  return { ...useLearnerFilters(), roomId, reloads }
}

/**
 * Null outside the provider, where taking a field from it throws.
 */
const TrainingContext = createContext<ReturnType<typeof useTrainingState> | null>(null)

/** Only for what stands within the page or its dialogs. */
export const useTrainingContext = () => useContext(TrainingContext)!

export const TrainingContextProvider = ({ children }: { children: ReactNode }) => (
  <TrainingContext value={useTrainingState()}>{children}</TrainingContext>
)

/**
 * The dialogs have to be inside too, as the learners' filter dialog takes its props from this
 * context.
 */
export const withTrainingContextProvider = withProviderAroundModals(TrainingContextProvider)
