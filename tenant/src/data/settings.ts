import { now } from '../now.ts'
import { englishPhrases, germanPhrases } from './phrases.ts'

interface TenantLanguage {
  id: number
  code: string
  language: string
  region: string
  languageMap: Record<string, string>
}

interface SyncEntry {
  id: number
  [field: string]: unknown
}

/** What administrators set beside the configuration. */
export const createSettings = () => ({
  /** Phrases that a language lacks come from the default phrase table. */
  languages: [
    { id: 1, code: 'en', language: 'English', region: 'US', languageMap: englishPhrases() },
    { id: 2, code: 'de', language: 'Deutsch', region: 'DE', languageMap: germanPhrases() },
  ] as TenantLanguage[],
  showHide: { id: 1, settings: {} as Record<string, unknown> },
  editor: { id: 1, settings: { customColors: ['#1F7A6C', '#F2A93B', '#21233E'] } },
  externalSync: {
    id: 1,
    authSettings: [
      { id: 1, name: 'Members', type: 'local', userCount: 152, locked: true },
      { id: 2, name: 'Head office', type: 'saml20sp', userCount: 1, locked: false },
    ].map((server): SyncEntry => ({ typeSpecificProps: {}, deleted: false, ...server })),
    syncSettings: [
      { id: 1, name: 'Crew directory', active: true, lastActivityTimestamp: now() - 3600 },
      { id: 2, name: 'Shipyard', active: false },
      { id: 3, name: 'Old office', active: false, lastActivityTimestamp: now() - 900 * 86_400, deleted: true },
    ].map((sync): SyncEntry => ({ type: 'ldap', authServerId: 2, typeSpecificProps: {}, deleted: false, ...sync })),
  },
})
