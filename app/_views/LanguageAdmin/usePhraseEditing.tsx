import type { GridApi } from '@mui/x-data-grid'
import { delay } from 'es-toolkit/promise'
import { useLatest } from 'kits/react-tools/useLatest'
import { useErrorSnackbar, useSavedToast } from 'kits/toasts/toastIndex'
import { type RefObject, useRef } from 'react'
import type { CellEdit } from '~/_components/DataGrid/dataGridIndex'
import { clearCacheStorage } from '~/_helpers/clearCacheStorage'
import { Translate } from '~/_translate/Translate'
import { useUpdateLanguageValue } from '~/graphql/hooks/settings/mutations/useUpdateLanguageValue'
import { languageOfColumn, type PhraseRow } from './useCreateLanguageAdminColumns'

/**
 * Saves a phrase whose cell was changed. The grid shows what was typed; `rows` take it once the server has it. They are
 * changed in place, since a new list for each text would hold the page.
 */
export function usePhraseEditing(rows: PhraseRow[], grid: RefObject<GridApi | null>) {
  const { updateLanguageValue } = useUpdateLanguageValue()
  const { tellSaved } = useSavedToast()
  const { enqueueError } = useErrorSnackbar()
  const latestRows = useLatest(rows)
  const latestEdits = useRef<Record<string, CellEdit>>({})
  return async (edit: CellEdit) => {
    const { field, value, formattedValue } = edit
    const [id, text] = [String(edit.id), String(value ?? '')]
    if (text === String(formattedValue ?? '')) return
    const cell = `${id} ${field}`
    latestEdits.current[cell] = edit
    await delay(50) // to close the cell takes a frame of its own
    try {
      const languageId = Number(languageOfColumn(field).id)
      if (!(await updateLanguageValue({ key: id, value: text, languageId }))) return // signed out before its turn
      const { current } = latestRows
      const at = current.findIndex((row) => row.id === id)
      if (current[at]) current[at] = { ...current[at], [field]: text }
      clearCacheStorage()
      tellSaved(<Translate id="language_changes_saved" />)
    } catch (error) {
      enqueueError(error)
    }
    const stored = latestRows.current.find((row) => row.id === id)?.[field]
    const shown = grid.current?.getRow(id) // none where a filter has taken it away
    if (latestEdits.current[cell] === edit && shown && shown[field] !== stored)
      grid.current?.updateRows([{ id, [field]: stored }])
  }
}
