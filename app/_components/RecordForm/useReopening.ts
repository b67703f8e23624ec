import { peek } from 'kits/session-native/luggage'
import { useEffect, useEffectEvent } from 'react'
import { useLocation } from 'react-router'

/** For a form that a button opens: it opens by itself where words wait for it from before the last sign-in. */
export function useReopening(getParcel: () => string, mayEdit: boolean, open: () => void) {
  const reopen = useEffectEvent(() => {
    if (peek(getParcel()) !== undefined) open()
  })
  const { key } = useLocation() // the notice may lead to the page that is open already
  // biome-ignore lint/correctness/useExhaustiveDependencies: it looks again with each way here
  useEffect(() => {
    if (mayEdit) reopen()
  }, [mayEdit, key])
}
