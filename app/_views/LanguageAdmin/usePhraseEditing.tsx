import { delay } from 'es-toolkit/promise'
import { useErrorSnackbar, useSnackbar } from 'kits/toasts/toastIndex'
import type { CellEdit } from '~/_components/DataGrid/dataGridIndex'
import { clearCacheStorage } from '~/_helpers/clearCacheStorage'
import { Translate } from '~/_translate/Translate'
import { useUpdateLanguageValue } from '~/graphql/hooks/settings/mutations/useUpdateLanguageValue'
import { languageOfColumn } from './useCreateLanguageAdminColumns'

/** Saves a phrase whose cell was changed; a refused text goes, and the old one comes back. */
export function usePhraseEditing() {
  const { updateLanguageValue } = useUpdateLanguageValue()
  const { enqueueSnackbar } = useSnackbar()
  const { enqueueError } = useErrorSnackbar()
  return async ({ id, field, value, formattedValue }: CellEdit) => {
    const text = String(value ?? '')
    if (text === String(formattedValue ?? '')) return
    await delay(50) // the cell closes first: to change a table of thousands takes a frame of its own
    try {
      await updateLanguageValue({ key: String(id), value: text, languageId: Number(languageOfColumn(field).id) })
      clearCacheStorage()
      enqueueSnackbar(<Translate id="language_changes_saved" />)
    } catch (error) {
      enqueueError(error)
    }
  }
}
