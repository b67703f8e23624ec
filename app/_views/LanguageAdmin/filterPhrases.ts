import { escapeRegExp } from 'es-toolkit/string'
import type { PhraseRow } from './useCreateLanguageAdminColumns'

/**
 * Phrases that have the text anywhere, in whatever case. Their ids are found by words, too. Without a text it is a copy,
 * since the grid freezes the list that it gets.
 */
export function filterPhrases(rows: PhraseRow[], text: string) {
  const wanted = new RegExp([text, text.replaceAll(' ', '_')].map(escapeRegExp).join('|'), 'i')
  return rows.filter((row) => Object.values(row).some((value) => wanted.test(value)))
}
