import { useStore } from 'kits/react-tools/useStore'
import { useFailureToast, useSnackbar } from 'kits/toasts/toastIndex'
import { usePluginSettings } from './PluginSettingsContext'

/** Stores the plugin and ends the edit. What fails is told, and everything stays for another try. */
export function usePluginSave(successText: string, onSaved?: () => void) {
  const { form } = usePluginSettings()!
  const isSaving = useStore(form, ({ isSaving }) => isSaving)
  const { enqueueSnackbar } = useSnackbar()
  const { tellFailure, takeBackFailure } = useFailureToast('plugin-not-saved')
  async function save() {
    takeBackFailure()
    if (await form.save()) {
      enqueueSnackbar(successText)
      onSaved?.()
    } else if (form.get().failure) tellFailure(form.get().failure)
  }
  return { save: () => void save(), isSaving }
}
