import { rememberPlace } from 'kits/react-tools/rememberPlace'
import { useIsGone } from 'kits/react-tools/useIsGone'
import { useStore } from 'kits/react-tools/useStore'
import { useSavedToast } from 'kits/toasts/toastIndex'
import type { ReactNode } from 'react'
import type { RecordForm } from './createRecordForm'

export interface SaveOptions<Values extends object> {
  form: RecordForm<Values>
  /** Asked at the press, once all fields have handed over their last words, and again before these are sent. */
  isSavable?: (values: Values) => boolean
  /** For a toast; none where the page itself shows that it is saved. A function is asked once it is. */
  savedText?: ReactNode | (() => ReactNode)
  /** Ends the edit, where a save does that. */
  onSaved?: () => void
}

/**
 * What a press on "Save" does, for buttons that look unlike `SaveButton`. Resolves with whether all is stored. Why it isn't,
 * the form tells by itself.
 */
export function useSaveRecord<Values extends object>({ form, isSavable, savedText, onSaved }: SaveOptions<Values>) {
  const isSaving = useStore(form, ({ isSaving }) => isSaving)
  const { tellSaved } = useSavedToast()
  const isGone = useIsGone()
  function end() {
    if (savedText) tellSaved(typeof savedText === 'function' ? savedText() : savedText)
    onSaved?.()
  }
  async function save() {
    if (isSavable && !isSavable(form.collect())) return false
    const isSaved = await form.save(isSavable, () => {
      if (isGone.current) return
      const takeFocus = rememberPlace(document.activeElement)
      end()
      takeFocus()
    })
    if (isSaved) end()
    return isSaved
  }
  return { save, isSaving }
}
