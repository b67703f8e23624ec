import { createAuthSettings, createSyncSettings } from './externalSync.ts'
import { englishPhrases, germanPhrases } from './phrases.ts'

interface TenantLanguage {
  id: number
  code: string
  language: string
  region: string
  languageMap: Record<string, string>
}

/** The titles of dashboards as plain text. On a room's banner they keep a ground, or nobody could read them. */
const plainTitle = {
  customCSS: `padding: 0; border: 0; color: inherit; font-size: 1.5rem; font-weight: 700; line-height: 2rem;
    background: var(--ground-on-banner, none);
    box-shadow: 0.25rem 0 var(--ground-on-banner, transparent), -0.25rem 0 var(--ground-on-banner, transparent)`,
}
const titled = [
  ...['details', 'analytics', 'events', 'helpdesk', 'policy', 'tasks', 'training'],
  ...['appAnalytics', 'trainingDashboard', 'collection', 'miniAppManagement', 'groupManagement', 'roomToGroup'],
  ...['languages', 'homefeed'],
]

/** What administrators set beside the configuration. */
export const createSettings = (origin: string) => ({
  /** Phrases that a language lacks come from the default phrase table. */
  languages: [
    { id: 1, code: 'en', language: 'English', region: 'US', languageMap: englishPhrases() },
    { id: 2, code: 'de', language: 'Deutsch', region: 'DE', languageMap: germanPhrases() },
  ] as TenantLanguage[],
  showHide: {
    id: 1,
    settings: Object.fromEntries(titled.map((type) => [`dashboard-header-label-${type}`, { ...plainTitle }])) as Record<
      string,
      unknown
    >,
  },
  editor: { id: 1, settings: { customColors: ['#1F7A6C', '#F2A93B', '#21233E'] } },
  externalSync: { id: 1, authSettings: createAuthSettings(origin), syncSettings: createSyncSettings() },
})
