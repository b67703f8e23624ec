import type { GridColDef } from '@mui/x-data-grid'
import { useKept } from 'kits/react-tools/useKept'
import { useMemo } from 'react'
import type { AvailableLanguage } from '~/graphql/hooks/settings/query/useAvailableLanguages'

/** A phrase. All rows share the texts, so that a changed one costs little. */
export interface PhraseRow {
  id: string
  default: string
  /** The phrase table of each language, by the key of its column. */
  texts: Record<string, AvailableLanguage['languageMap']>
}

type ColumnLanguage = Omit<AvailableLanguage, 'languageMap'>

const columnKeyOf = ({ id, language, code, region }: ColumnLanguage) => JSON.stringify({ id, language, code, region })
export const languageOfColumn = (key: string) => JSON.parse(key) as ColumnLanguage

const shared = { flex: 1, minWidth: 200 }
const fixedColumns: GridColDef<PhraseRow>[] = [
  { ...shared, field: 'id', headerName: 'Key' },
  { ...shared, field: 'default', headerName: 'Default' },
]
function createLanguageColumn(key: string): GridColDef<PhraseRow> {
  const { id, language, code, region } = languageOfColumn(key)
  const headerName = `${id}: '${language ?? ''}' ${code ?? ''}-${region ?? ''}`
  return {
    ...shared,
    field: key,
    headerName,
    editable: true,
    cellClassName: 'editable-cell',
    valueGetter: (_, { id, texts }) => texts[key]?.[id] ?? '',
  }
}

/** A row for each phrase, and a column for each language, whether it has texts or not. */
export function useCreateLanguageAdminColumns(languages: AvailableLanguage[], phrases: Record<string, string>) {
  const keys = useKept(languages.map(columnKeyOf)) // a changed text doesn't draw all columns anew
  const columns = useMemo(() => [...fixedColumns, ...keys.map(createLanguageColumn)], [keys])
  const rows = useMemo(() => {
    const texts = Object.fromEntries(languages.map(({ languageMap }, at) => [keys[at], languageMap]))
    return Object.entries(phrases).map(([id, text]): PhraseRow => ({ id, default: text, texts }))
  }, [languages, phrases, keys])
  return { columns, rows }
}
