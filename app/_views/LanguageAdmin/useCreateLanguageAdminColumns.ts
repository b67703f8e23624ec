import type { GridColDef } from '@mui/x-data-grid'
import { useMemo } from 'react'
import type { AvailableLanguage } from '~/graphql/hooks/settings/query/useAvailableLanguages'

/** A phrase: its texts stand under the ids of their languages. */
export interface PhraseRow {
  id: string
  default: string
  [languageId: number]: string
}

const shared = { flex: 1, minWidth: 200 }

/** A row for each phrase, and a column for each language, whether it has texts or not. */
export function useCreateLanguageAdminColumns(languages: AvailableLanguage[], phrases: Record<string, string>) {
  const names = languages.map(
    ({ id, language, code, region }) => `${id}: '${language ?? ''}' ${code ?? ''}-${region ?? ''}`,
  )
  const ids = languages.map(({ id }) => id).join()
  const names_ = names.join('\n')
  const columns = useMemo(
    (): GridColDef<PhraseRow>[] => [
      { ...shared, field: 'id', headerName: 'Key' },
      { ...shared, field: 'default', headerName: 'Default' },
      ...ids
        .split(',')
        .filter(Boolean)
        .map((id, at) => ({
          ...shared,
          field: id,
          headerName: names_.split('\n')[at],
          editable: true,
          cellClassName: 'editable-cell',
        })),
    ],
    [ids, names_],
  )
  const rows = useMemo(
    () =>
      Object.entries(phrases).map(([key, text]): PhraseRow => {
        const row: PhraseRow = { id: key, default: text }
        for (const { id, languageMap } of languages) if (languageMap[key]) row[id] = languageMap[key]
        return row
      }),
    [languages, phrases],
  )
  return { columns, rows }
}
