import type { PhraseRow } from './useCreateLanguageAdminColumns'

/** Phrases that have the text anywhere. Their ids are found by words, too. */
export function filterPhrases(rows: PhraseRow[], text: string) {
  if (!text) return rows
  const wanted = text.toLowerCase()
  const wantedId = wanted.replaceAll(' ', '_')
  return rows.filter((row) =>
    Object.values(row).some((value: string) => {
      const held = value.toLowerCase()
      return held.includes(wanted) || held.includes(wantedId)
    }),
  )
}
