import { UnreadableField } from 'kits/react-tools/HeldBack'
import { useStore } from 'kits/react-tools/useStore'
import { useFailureToast, useSavedToast } from 'kits/toasts/toastIndex'
import { type ReactNode, useId } from 'react'
import type { RecordForm } from './createRecordForm'

interface SaveRecordOptions<Values extends object> {
  form: RecordForm<Values>
  /** None where the page itself shows it. */
  savedText?: ReactNode
  onSaved?: () => void
}

/** Stores the record, and tells by a toast how that went. After a failure everything stands for another try. */
export function useSaveRecord<Values extends object>({ form, savedText, onSaved }: SaveRecordOptions<Values>) {
  const isSaving = useStore(form, ({ isSaving }) => isSaving)
  const { tellSaved } = useSavedToast()
  const { tellFailure, takeBackFailure } = useFailureToast(useId())
  async function save() {
    takeBackFailure()
    if (await form.save()) {
      if (savedText) tellSaved(savedText)
      onSaved?.()
      return
    }
    const { failure } = form.get()
    if (failure && !(failure instanceof UnreadableField)) tellFailure(failure) // such a field says why by itself
  }
  return { save, isSaving }
}
