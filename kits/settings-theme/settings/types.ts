import type { Theme } from '../theme/tokens'

export type SwitchSetting = { enabled?: boolean }

/** The tenant's configuration as its server sends it. Only the fields that the client reads are named here. */
export interface AppSettings {
  vapp_id: number
  app_name: string
  app_icon_url?: string
  app_logo?: string
  cdn_url?: string
  domain_name?: string
  theme_color_a?: string
  theme_color_b?: string
  dark_mode_available?: boolean
  prefer_session_storage?: number
  graphql_server?: string
  graphql_settings?: {
    useServerless?: boolean
    useAppSync?: boolean
    appSyncAvailable?: boolean
    uri?: string
    wsUri?: string
    appSyncUri?: string
    appSyncApiKey?: string
  }
  auto_logout?: boolean
  biometrics?: SwitchSetting
  mobile_info?: {
    itunes_app_link?: string
    android_app_link?: string
    apple_native_link?: string
    android_native_link?: string
  }
  mobile_versions?: { hide_mobile_overlay?: string[] }
  profile_form_id?: number
  private_message_form_id?: number
  about_us?: string
  hide_password_field?: number
  password_reset_override?: string
  newsletter_settings?: SwitchSetting
  org_charts_settings?: SwitchSetting & { viewOnly?: boolean }
  paginated_comments_settings?: { pageSize?: number }
  badge_settings?: SwitchSetting & { unlimited?: boolean }
  recurring_events_settings?: SwitchSetting
  scheduled_posts_settings?: SwitchSetting
  video_call_settings?: SwitchSetting & { provider?: string; allowSameUserMultipleTimes?: boolean }
}

export interface Language {
  language: string
  code: string
  region: string
}

/** What every screen reads of the tenant: its configuration, theme and phrases. */
export interface Settings {
  app: AppSettings
  availableLanguages?: Language[]
  theme: Theme
  languageMap?: Record<string, string>
  userLanguageCode?: string
  /** The server answered with the member's own settings, so the stored session is alive. */
  isAuthenticatedVersion: boolean
}
