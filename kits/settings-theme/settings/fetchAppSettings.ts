import { omitBy } from 'es-toolkit/object'
import { themeFromSettings } from '../theme/themeFromSettings'
import { fetchDocument, type SettingsDocument } from './fetchDocument'
import type { AppSettings, Settings } from './types'

/** Some servers send ids as text. */
const toId = (sent: unknown) => Number(sent) || undefined

/**
 * Servers send null for what a tenant doesn't have. The name is drawn, escaped and compared all over the client: a tenant
 * without one has an empty one.
 */
export const toAppSettings = (sent: Partial<AppSettings>) =>
  ({
    // The built-in settings know no tenant and lack its id; nothing signed-in runs on them.
    ...omitBy(sent, (value) => value === null),
    app_name: `${sent.app_name ?? ''}`,
    profile_form_id: toId(sent.profile_form_id),
    private_message_form_id: toId(sent.private_message_form_id),
  }) as AppSettings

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
