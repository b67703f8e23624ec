import { escapeRegExp } from 'es-toolkit/string'
import type { PhraseRow } from './useCreateLanguageAdminColumns'

/** Phrases that have the text anywhere, in whatever case. Their ids are found by words, too. */
export function filterPhrases(rows: PhraseRow[], text: string) {
  if (!text) return rows
  const wanted = new RegExp([text, text.replaceAll(' ', '_')].map(escapeRegExp).join('|'), 'i')
  return rows.filter(
    ({ id, default: text, texts }) =>
      wanted.test(id) ||
      wanted.test(text) ||
      Object.values(texts).some((languageMap) => wanted.test(languageMap[id] ?? '')),
  )
}
