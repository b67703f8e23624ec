import { RECURRING_EVENTS_DONE_PROCESSING } from '~/graphql/gql/src/posts/subscription/recurringEventsDoneProcessing'
import { useFlagSubscription } from '~/graphql/polyfill/useFlagSubscription'

/** The server has made the single events of a series: one in the folder, or any without a folder. */
export function useRecurringEventsDoneProcessing({ folderId }: { folderId?: number | null }) {
  const { isRaised, reloads } = useFlagSubscription(RECURRING_EVENTS_DONE_PROCESSING, { folderId })
  return { doneProcessing: isRaised, reloads }
}
