import { useErrorSnackbar, useSnackbar } from 'kits/toasts/toastIndex'
import type { CellEdit } from '~/_components/DataGrid/dataGridIndex'
import { clearCacheStorage } from '~/_helpers/clearCacheStorage'
import { Translate } from '~/_translate/Translate'
import { useUpdateLanguageValue } from '~/graphql/hooks/settings/mutations/useUpdateLanguageValue'

/** Saves a phrase whose cell was changed; a refused text goes, and the old one comes back. */
export function usePhraseEditing() {
  const { updateLanguageValue } = useUpdateLanguageValue()
  const { enqueueSnackbar } = useSnackbar()
  const { enqueueError } = useErrorSnackbar()
  return ({ id, field, value, formattedValue }: CellEdit) => {
    const text = String(value ?? '')
    if (text === String(formattedValue ?? '')) return
    updateLanguageValue({ key: String(id), value: text, languageId: Number(field) }).then(() => {
      clearCacheStorage()
      enqueueSnackbar(<Translate id="language_changes_saved" />)
    }, enqueueError)
  }
}
