import { isNativeShell } from 'kits/session-native/nativeShell'
import type { AppSettings } from 'kits/settings-theme/settings/types'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'

// Tenants switch optional features in their configuration. Only the boolean true counts as on.

export const DEFAULT_PAGE_SIZE = 30
const defaultBadgeSettings: NonNullable<AppSettings['badge_settings']> = { enabled: true, unlimited: false }
/** One record for all, because callers take a new one for a change. */
const defaultVideoCallSettings: NonNullable<AppSettings['video_call_settings']> = {
  enabled: false,
  provider: 'zoom',
  allowSameUserMultipleTimes: true,
}

export function usePaginatedCommentsPageSize() {
  const pageSize = useAppSettings().paginated_comments_settings?.pageSize
  return pageSize && typeof pageSize === 'number' ? pageSize : DEFAULT_PAGE_SIZE
}

export const useBadgesSettings = () => useAppSettings().badge_settings ?? defaultBadgeSettings

export const useRecurringEventsEnabled = () => useAppSettings().recurring_events_settings?.enabled === true

export const useScheduledPostsEnabled = () => useAppSettings().scheduled_posts_settings?.enabled === true

export const useNewsletterEnabled = () => useAppSettings().newsletter_settings?.enabled === true

export const useOrgChartsEnabled = () => useAppSettings().org_charts_settings?.enabled === true

export const useIsOrgChartsViewOnly = () => useAppSettings().org_charts_settings?.viewOnly === true

export const useVideoCallsSettings = () => useAppSettings().video_call_settings ?? defaultVideoCallSettings

/** Calls need a browser: the phone shell has none of them, whatever the tenant allows. */
export const useVideoCallsEnabled = () => useVideoCallsSettings().enabled === true && !isNativeShell()
