/** A language as settings keep it. */
export interface Language {
  value: string
  label: string
}

export const allLanguages: Language[] = [
  { value: 'en', label: 'English' },
  { value: 'de', label: 'Deutsch' },
  { value: 'es', label: 'Español' },
  { value: 'fr', label: 'Français' },
  { value: 'pl', label: 'Polski' },
  { value: 'pt-BR', label: 'Português (Brasil)' },
  { value: 'pt-PT', label: 'Português (Portugal)' },
  { value: 'zh-CN', label: '大陆简体' },
  { value: 'zh-TW', label: '臺灣正體' },
]

/** Of a plugin for which nobody has chosen any. */
export const firstLanguages = allLanguages.filter(({ value }) => value === 'en' || value === 'es')
