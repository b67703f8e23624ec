import { createAuthSettings, createSyncSettings } from './externalSync.ts'
import { englishPhrases, germanPhrases } from './phrases.ts'

interface TenantLanguage {
  id: number
  code: string
  language: string
  region: string
  languageMap: Record<string, string>
}

/** What administrators set beside the configuration. */
export const createSettings = (origin: string) => ({
  /** Phrases that a language lacks come from the default phrase table. */
  languages: [
    { id: 1, code: 'en', language: 'English', region: 'US', languageMap: englishPhrases() },
    { id: 2, code: 'de', language: 'Deutsch', region: 'DE', languageMap: germanPhrases() },
  ] as TenantLanguage[],
  showHide: { id: 1, settings: {} as Record<string, unknown> },
  editor: { id: 1, settings: { customColors: ['#1F7A6C', '#F2A93B', '#21233E'] } },
  externalSync: { id: 1, authSettings: createAuthSettings(origin), syncSettings: createSyncSettings() },
})
