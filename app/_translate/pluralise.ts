/** Phrases may name one thing where several are counted: English ones are made to fit the number within a sentence. */
export function pluralise(text: string, count: number, language = document.documentElement.lang || 'en') {
  if (!language.startsWith('en')) return text
  const singular = text.toLowerCase().replace(/s$/, '')
  return count === 1 ? singular : `${singular}s`
}
