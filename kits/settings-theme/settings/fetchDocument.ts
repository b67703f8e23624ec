import { getMainDomain } from 'kits/session-native/mainDomain'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { operator } from 'kits/session-native/operator'
import { getSessionHeaders } from 'kits/session-native/sessionHeaders'
import type { ThemeSettings } from '../theme/themeFromSettings'
import { builtInDocument } from './builtInSettings'
import { createKitHttpClient } from './createKitHttpClient'
import type { AppSettings, Language } from './types'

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

/** The first request, until its answer is taken. */
let ahead: { asker: string; answer: Promise<SettingsDocument> } | undefined
const describeAsker = (mainDomain?: string) => JSON.stringify([mainDomain, getSessionHeaders()])

/** Asks for the settings while the code that draws with them is still on its way. */
export function fetchDocumentAhead() {
  if (isNativeShell()) return // its address and keys may still be on their way
  const mainDomain = getMainDomain()
  ahead = { asker: describeAsker(mainDomain), answer: fetchDocument(mainDomain) }
  ahead.answer.catch(() => {}) // told to who takes the answer
}

/** Takes the answer that was asked for ahead, once, and only if that was at the same host with the same keys; else asks now. */
export function takeDocument(mainDomain?: string): Promise<SettingsDocument> {
  const sent = ahead
  ahead = undefined
  return sent && sent.asker === describeAsker(mainDomain) ? sent.answer : fetchDocument(mainDomain)
}
