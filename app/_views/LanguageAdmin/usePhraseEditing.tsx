import { delay } from 'es-toolkit/promise'
import { useLatest } from 'kits/react-tools/useLatest'
import { outcomeOf } from 'kits/toasts/retraction'
import { useFailureToast, useSavedToast } from 'kits/toasts/toastIndex'
import type { CellEdit } from '~/_components/DataGrid/dataGridIndex'
import { clearCacheStorage } from '~/_helpers/clearCacheStorage'
import { Translate } from '~/_translate/Translate'
import { useUpdateLanguageValue } from '~/graphql/hooks/settings/mutations/useUpdateLanguageValue'
import { languageOfColumn, type PhraseRow } from './useCreateLanguageAdminColumns'
import type { TypedText, TypedTexts } from './useTypedTexts'

/**
 * Saves a phrase whose cell was changed, or whose text isn't saved yet. What was typed stays in the cell, whatever comes of
 * it. `rows` take it in place, since a new list for each text would hold the page.
 */
export function usePhraseEditing(rows: PhraseRow[], typedTexts: TypedTexts) {
  const { updateLanguageValue } = useUpdateLanguageValue()
  const { tellSaved } = useSavedToast()
  const { tellFailure, takeBackFailure } = useFailureToast('phrase')
  const latestRows = useLatest(rows)

  /** Not so once it was changed anew, or given up. */
  const isHeld = (typed: TypedText) => typedTexts.find(typed) === typed
  const finish = (typed: TypedText) => {
    clearCacheStorage()
    tellSaved(<Translate id="language_changes_saved" />)
    if (!isHeld(typed)) return
    typedTexts.delete(typed)
    if (typed.isUnsaved) typedTexts.drawAnew(typed)
  }

  return async ({ id: rowId, field, value, formattedValue }: CellEdit) => {
    const [id, text] = [String(rowId), String(value ?? '')]
    const isUnsaved = typedTexts.find({ id, field })?.isUnsaved
    if (text === String(formattedValue ?? '') && !isUnsaved) return
    if (isUnsaved) takeBackFailure()
    const typed: TypedText = { id, field, text, isUnsaved }
    typedTexts.set(typed)
    const { current } = latestRows
    const at = current.findIndex((row) => row.id === id)
    if (current[at]) current[at] = { ...current[at], [field]: text }

    await delay(50) // to close the cell takes a frame of its own
    try {
      const languageId = Number(languageOfColumn(field).id)
      if (await updateLanguageValue({ key: id, value: text, languageId }, () => !isHeld(typed))) finish(typed)
    } catch (failure) {
      typed.isUnsaved = true
      typedTexts.drawAnew(typed)
      tellFailure(failure)
      if (await outcomeOf(failure)) finish(typed)
    }
  }
}
