import { useRecurringEventsEnabled } from '~/graphql/hooks/settings/featureSwitches'
import { usePostContextState } from './PostContext'

/** The post around is an event of a series, in a tenant that has such. */
export function useIsRecurringEvent() {
  const isRecurring = usePostContextState(({ recurringEvent }) => recurringEvent.isRecurring)
  return useRecurringEventsEnabled() && isRecurring
}
