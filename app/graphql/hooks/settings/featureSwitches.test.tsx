/*
 * Checks what each feature switch answers for given tenant settings. Every case renders one hook
 * inside a settings provider and compares its first result, so neither a server nor a cache takes
 * part. The table covers missing settings, values of the wrong type and proper ones; the phone
 * shell has a test of its own, since it depends on `window` as well as on the settings.
 */
import { renderHook } from '@testing-library/react'
import { StaticSettingsProvider } from 'kits/settings-theme/settingsIndex'
import { defaultTheme } from 'kits/settings-theme/themeIndex'
import { expect, test } from 'vitest'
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
} from './featureSwitches'

/** What a switch says when the server has sent these settings. */
function read(useSwitch: () => unknown, sent: object) {
  // `sent` is spread last, so a case states only the settings it is about.
  const settings = { app: { vapp_id: 1, app_name: 'Crew', ...sent }, theme: defaultTheme, isAuthenticatedVersion: true }
  return renderHook(useSwitch, {
    wrapper: ({ children }) => <StaticSettingsProvider settings={settings}>{children}</StaticSettingsProvider>,
  }).result.current
}

// Wrong types fall back: a page size of '50' or 0 gives 30, while 50 is kept, and 'true' or 1
// doesn't switch a feature on. A stored record replaces the default one as a whole: badges sent as
// `{ enabled: false }` come back without `unlimited`. `viewOnly` is read by itself, so it is true
// even where the charts are off.
test.each<{ useSwitch: () => unknown; sent: object; expected: unknown }>([
  { useSwitch: usePaginatedCommentsPageSize, sent: {}, expected: 30 },
  { useSwitch: usePaginatedCommentsPageSize, sent: { paginated_comments_settings: { pageSize: '50' } }, expected: 30 },
  { useSwitch: usePaginatedCommentsPageSize, sent: { paginated_comments_settings: { pageSize: 0 } }, expected: 30 },
  { useSwitch: usePaginatedCommentsPageSize, sent: { paginated_comments_settings: { pageSize: 50 } }, expected: 50 },
  { useSwitch: useBadgesSettings, sent: {}, expected: { enabled: true, unlimited: false } },
  { useSwitch: useBadgesSettings, sent: { badge_settings: { enabled: false } }, expected: { enabled: false } },
  { useSwitch: useRecurringEventsEnabled, sent: { recurring_events_settings: { enabled: 'true' } }, expected: false },
  { useSwitch: useRecurringEventsEnabled, sent: { recurring_events_settings: { enabled: true } }, expected: true },
  { useSwitch: useScheduledPostsEnabled, sent: { scheduled_posts_settings: { enabled: 1 } }, expected: false },
  { useSwitch: useScheduledPostsEnabled, sent: { scheduled_posts_settings: { enabled: true } }, expected: true },
  { useSwitch: useNewsletterEnabled, sent: {}, expected: false },
  { useSwitch: useNewsletterEnabled, sent: { newsletter_settings: { enabled: true } }, expected: true },
  {
    useSwitch: useOrgChartsEnabled,
    sent: { org_charts_settings: { enabled: false, viewOnly: true } },
    expected: false,
  },
  {
    useSwitch: useIsOrgChartsViewOnly,
    sent: { org_charts_settings: { enabled: false, viewOnly: true } },
    expected: true,
  },
  { useSwitch: useVideoCallsEnabled, sent: { video_call_settings: { enabled: true } }, expected: true },
  {
    useSwitch: useVideoCallsSettings,
    sent: {},
    expected: { enabled: false, provider: 'zoom', allowSameUserMultipleTimes: true },
  },
])('$useSwitch.name of $sent', ({ useSwitch, sent, expected }) => {
  expect(read(useSwitch, sent)).toEqual(expected)
})

test('the phone shell has no video calls', () => {
  // An empty object is enough to pass for the phone shell.
  window.nativeShell = {}
  const sent = { video_call_settings: { enabled: true } }
  expect(read(useVideoCallsEnabled, sent)).toBe(false)
  // `toBe` asks for the very same object: the shell turns off the switch, not the settings behind
  // it.
  expect(read(useVideoCallsSettings, sent)).toBe(sent.video_call_settings)
})
