import { operator } from 'kits/session-native/operator'
import { type ThemeSettings, themeFromSettings } from '../theme/themeFromSettings'
import { builtInDocument } from './builtInSettings'
import { createKitHttpClient } from './createKitHttpClient'
import type { AppSettings, Language, Settings } from './types'

/** What `app_settings.json` holds. */
export interface SettingsDocument {
  app_settings: Partial<AppSettings>
  available_languages?: (Language | null)[]
  language_map?: Record<string, string>
  user_combined_code?: string
  user_settings?: unknown
  theme_settings?: ThemeSettings | null
}

export const settingsMissing = {
  id: 'settings_missing',
  defaultText: 'Loading of app settings has failed.',
  german: 'Die Einstellungen konnten nicht geladen werden.',
}

/** No tenant is known, or the page is one of the operator's own, which sign in the members of every tenant. */
export const needsBuiltInSettings = (mainDomain?: string) =>
  !mainDomain || (typeof window !== 'undefined' && operator.signInHosts.includes(window.location.host))

export async function fetchDocument(mainDomain?: string): Promise<SettingsDocument> {
  if (needsBuiltInSettings(mainDomain)) return builtInDocument()
  const answer = await createKitHttpClient(mainDomain).get<Partial<SettingsDocument> | string>('/app_settings.json')
  // A maintenance page or the sign-in page of a public network answers with success, too.
  if (typeof answer === 'string' || !answer?.app_settings || typeof answer.app_settings !== 'object')
    throw Object.assign(new Error('The answer holds no app settings'), settingsMissing)
  return answer as SettingsDocument
}

/** The name is drawn, escaped and compared all over the client: a tenant without one has an empty one. */
export const toAppSettings = (sent: Partial<AppSettings>) =>
  // The built-in settings know no tenant and lack its id; nothing signed-in runs on them.
  ({ ...sent, app_name: `${sent.app_name ?? ''}` }) as AppSettings

export const toSettings = (document: SettingsDocument): Settings => ({
  app: toAppSettings(document.app_settings),
  availableLanguages: document.available_languages?.filter((language) => !!language),
  theme: themeFromSettings(document),
  languageMap: document.language_map,
  userLanguageCode: document.user_combined_code,
  isAuthenticatedVersion: Object.keys(document.user_settings ?? {}).length > 0,
})

/** Loads the settings once, for a renderer that runs without the provider. */
export const fetchAppSettings = async (mainDomain?: string): Promise<Settings> =>
  toSettings(await fetchDocument(mainDomain))
