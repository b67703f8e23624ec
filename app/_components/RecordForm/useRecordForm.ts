import { isEqual } from 'es-toolkit'
import { useIsGone } from 'kits/react-tools/useIsGone'
import { useLatest } from 'kits/react-tools/useLatest'
import { useFailureToast } from 'kits/toasts/toastIndex'
import { useEffect, useId, useRef, useState } from 'react'
import { PhraseError } from '~/_translate/PhraseError'
import { createRecordForm, type RecordServices } from './createRecordForm'
import { isToldByField } from './isToldByField'
import type { RecordRules } from './takeOverChanges'

export interface RecordFormOptions<Values extends object> extends RecordServices<Values> {
  /** What a new record begins with. */
  empty: Values
  /** What the client knows of a stored record: it shows at once, and what changes in it later is taken over. */
  held?: Values
  /** They never change. */
  rules?: RecordRules<Values>
}

const left = new PhraseError('left_before_saved', 'You left before everything was ready. Nothing was saved.')

/**
 * A record that is written, new or stored. The form stays the same one: `useStore(form, …)` reads it, in the element that
 * holds it or further down, and `RecordFields` stands around its fields.
 */
export function useRecordForm<Values extends object>(options: RecordFormOptions<Values>) {
  const { empty, held, rules } = options
  const latest = useLatest(options)
  const isGone = useIsGone()
  const toast = useLatest(useFailureToast(useId()))
  const [form] = useState(() => {
    const form = createRecordForm({ empty, held, rules }, () => ({
      ...latest.current,
      async save(...record) {
        if (isGone.current) throw left // fields that were still at work have gone, too: half of it may be missing
        return latest.current.save(...record)
      },
    }))
    /** By a toast. */
    let told: unknown
    /** Whoever presses a button reads why it has failed: by the field, where `SaveFailure` stands, or else in a toast. */
    const save: typeof form.save = async (...attempt) => {
      const isSaved = await form.save(...attempt)
      const { failure } = form.get()
      if (isToldByField(failure)) failure.focus()
      else if (failure && !form.isFailureShown()) {
        told = failure
        toast.current.tellFailure(failure)
      }
      return isSaved
    }
    form.subscribe(() => {
      if (!told || form.get().failure === told) return
      told = undefined
      toast.current.takeBackFailure() // another try, or all has arrived
    })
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
