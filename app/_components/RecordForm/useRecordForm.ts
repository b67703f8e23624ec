import { isEqual } from 'es-toolkit'
import { UnreadableField } from 'kits/react-tools/HeldBack'
import { useIsGone } from 'kits/react-tools/useIsGone'
import { useLatest } from 'kits/react-tools/useLatest'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useEffect, useRef, useState } from 'react'
import { createRecordForm, type RecordServices } from './createRecordForm'
import type { RecordRules } from './takeOverChanges'

export interface RecordFormOptions<Values extends object> extends RecordServices<Values> {
  /** What a new record begins with. */
  empty: Values
  /** What the client knows of a stored record: it shows at once, and what changes in it later is taken over. */
  held?: Values
  /** They never change. */
  rules?: RecordRules<Values>
}

/**
 * A record that is written, new or stored. The form stays the same one: `useStore(form, …)` reads it, in the element that
 * holds it or further down, and `RecordFields` stands around its fields.
 */
export function useRecordForm<Values extends object>(options: RecordFormOptions<Values>) {
  const { empty, held, rules } = options
  const latest = useLatest(options)
  const isGone = useIsGone()
  const { enqueueError } = useErrorSnackbar()
  const [form] = useState(() => {
    const form = createRecordForm({ empty, held, rules }, () => latest.current)
    const save = async () => {
      const isSaved = await form.save()
      const { failure } = form.get()
      if (failure && isGone.current) {
        enqueueError(failure) // nobody is left to show it
        form.reset() // nor does the button that was pressed tell it once more
      } else if (failure instanceof UnreadableField) failure.focus()
      return isSaved
    }
    return { ...form, save }
  })
  const known = useRef(held)
  useEffect(() => {
    if (!held || isEqual(held, known.current)) return
    known.current = held
    form.takeOver(held)
  }, [form, held])
  return form
}
