/*
 * Gathers the values of the feature switch hooks into one object and prints it, so that all of
 * them can be read at once.
 */
import {
  useBadgesSettings,
  useIsOrgChartsViewOnly,
  useNewsletterEnabled,
  useOrgChartsEnabled,
  usePaginatedCommentsPageSize,
  useRecurringEventsEnabled,
  useScheduledPostsEnabled,
  useVideoCallsEnabled,
  useVideoCallsSettings,
} from '~/graphql/hooks/settings/featureSwitches'
import { Code } from '../Code'
import { Section } from '../Section'

export function FeatureSwitchesSection() {
  // The hooks run inside the literal, in the order of its entries. React needs that order to be
  // the same on each render, so no entry may be made conditional.
  const switches = {
    commentsPageSize: usePaginatedCommentsPageSize(),
    badges: useBadgesSettings(),
    recurringEvents: useRecurringEventsEnabled(),
    scheduledPosts: useScheduledPostsEnabled(),
    newsletter: useNewsletterEnabled(),
    orgCharts: useOrgChartsEnabled(),
    orgChartsViewOnly: useIsOrgChartsViewOnly(),
    videoCalls: useVideoCallsEnabled(),
    videoCallSettings: useVideoCallsSettings(),
  }
  return (
    <Section title="Feature switches">
      <Code value={switches} />
    </Section>
  )
}
