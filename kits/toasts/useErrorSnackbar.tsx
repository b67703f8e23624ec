import { useIsGone } from 'kits/react-tools/useIsGone'
import { isSessionDead } from 'kits/session-native/deadSession'
import { getStay } from 'kits/session-native/stay'
import { useFailureText } from 'kits/settings-theme/failureText'
import { isValidElement, useCallback, useState } from 'react'
import type { ToastOptions } from './queue'
import { outcomeOf } from './retraction'
import { ToastVariant } from './ToastFrame'
import { useSnackbar } from './useSnackbar'

export function useErrorSnackbar() {
  const { enqueueSnackbar } = useSnackbar()
  const failureText = useFailureText()
  const isGone = useIsGone()
  const [stay] = useState(getStay)
  /** Takes a failure, a text or an element. Returns the toast's key, unless there is none. */
  const enqueueError = useCallback(
    (value: unknown, options?: Pick<ToastOptions, 'key' | 'isTakenBack'>) => {
      if (isSessionDead()) return undefined // the page goes, or a lasting notice tells why nothing works
      if (isGone.current && stay.state === 'over') return undefined // whoever has signed in since reads nothing of it
      const text = isValidElement(value) ? value : failureText(value)
      const isTakenBack = outcomeOf(value)
      return enqueueSnackbar(text, {
        key: typeof text === 'string' ? text : undefined, // what fails for one reason is told once
        isTakenBack,
        isInDoubt: !!isTakenBack,
        ...options,
        anchorOrigin: { vertical: 'bottom', horizontal: 'center' },
        variant: ToastVariant.error,
      })
    },
    [enqueueSnackbar, failureText, isGone, stay],
  )
  return { enqueueError }
}
