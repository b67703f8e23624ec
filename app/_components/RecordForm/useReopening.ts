import { useEffect, useEffectEvent } from 'react'
import { useLocation } from 'react-router'
import type { RecordForm } from './createRecordForm'

/** For a form that a button opens: it opens by itself where words wait for it from before the last sign-in. */
export function useReopening(form: Pick<RecordForm<object>, 'hasLeft'>, mayEdit: boolean, open: () => void) {
  const reopen = useEffectEvent(() => {
    if (form.hasLeft()) open()
  })
  const { key } = useLocation() // the notice may lead to the page that is open already
  // biome-ignore lint/correctness/useExhaustiveDependencies: it looks again with each way here
  useEffect(() => {
    if (mayEdit) reopen()
  }, [mayEdit, key])
}
