import type { GridColDef } from '@mui/x-data-grid'
import { useEffect, useMemo } from 'react'
import type { AvailableLanguage } from '~/graphql/hooks/settings/query/useAvailableLanguages'
import { UnsavedText } from './UnsavedText'
import type { TypedTexts } from './useTypedTexts'

/** A phrase, with its texts by the keys of the languages' columns. */
export interface PhraseRow {
  id: string
  default: string
  [columnKey: string]: string
}

type ColumnLanguage = Omit<AvailableLanguage, 'languageMap'>

const columnKeyOf = ({ id, language, code, region }: ColumnLanguage) => JSON.stringify({ id, language, code, region })
export const languageOfColumn = (key: string) => JSON.parse(key) as ColumnLanguage

const shared = { flex: 1, minWidth: 200 }
const fixedColumns: GridColDef<PhraseRow>[] = [
  { ...shared, field: 'id', headerName: 'Key' },
  { ...shared, field: 'default', headerName: 'Default' },
]
const createLanguageColumn = (language: AvailableLanguage, typedTexts: TypedTexts): GridColDef<PhraseRow> => ({
  ...shared,
  field: columnKeyOf(language),
  headerName: `${language.id}: '${language.language ?? ''}' ${language.code ?? ''}-${language.region ?? ''}`,
  editable: true,
  cellClassName: 'editable-cell',
  renderCell: (cell) => (typedTexts.find(cell)?.isUnsaved ? <UnsavedText text={cell.value} /> : undefined),
})

/** A row for each phrase, and a column for each language, whether it has texts or not. */
export function useCreateLanguageAdminColumns(
  languages: AvailableLanguage[],
  phrases: Record<string, string>,
  typedTexts: TypedTexts,
) {
  const columns = useMemo(
    () => [...fixedColumns, ...languages.map((language) => createLanguageColumn(language, typedTexts))],
    [languages, typedTexts],
  )
  const rows = useMemo(() => {
    const tables = languages.map((language) => [columnKeyOf(language), language.languageMap] as const)
    const rows = Object.entries(phrases).map(([id, text]) => {
      const row: PhraseRow = { id, default: text }
      for (const [key, texts] of tables) if (texts[id]) row[key] = texts[id]
      return row
    })
    for (const { id, field, text } of typedTexts.all()) {
      const row = rows.find((each) => each.id === id)
      if (row) row[field] = text
    }
    return rows
  }, [languages, phrases, typedTexts])
  useEffect(() => {
    for (const typed of typedTexts.all()) {
      const stored = languages.find((language) => columnKeyOf(language) === typed.field)?.languageMap[typed.id]
      if (!typed.isUnsaved || typed.text !== stored) continue
      typedTexts.delete(typed) // only the answer got lost, with the line or the page
      typedTexts.drawAnew(typed)
    }
  }, [languages, typedTexts])
  return { columns, rows }
}
