import { isSessionDead } from 'kits/session-native/deadSession'
import { useFailureText } from 'kits/settings-theme/failureText'
import { isValidElement, useCallback } from 'react'
import type { ToastOptions } from './queue'
import { isRetractable, whenRetracted } from './retraction'
import { Toast } from './Toast'
import { ToastVariant } from './ToastFrame'
import { useSnackbar } from './useSnackbar'

export function useErrorSnackbar() {
  const { enqueueSnackbar, closeSnackbar } = useSnackbar()
  const failureText = useFailureText()
  /** Takes a failure, a text or an element. Returns the toast's key, unless there is none. */
  const enqueueError = useCallback(
    (value: unknown, options?: Pick<ToastOptions, 'key'>) => {
      if (isSessionDead()) return undefined // the page goes, or a lasting notice tells why nothing works
      const text = isValidElement(value) ? value : failureText(value)
      const toast = enqueueSnackbar(text, {
        // what fails for one reason is told once, unless it may be taken back alone
        key: typeof text === 'string' && !isRetractable(value) ? text : undefined,
        ...options,
        anchorOrigin: { vertical: 'bottom', horizontal: 'center' },
        content: (key, text) => <Toast id={key} text={text} variant={ToastVariant.error} />,
      })
      whenRetracted(value, () => closeSnackbar(toast))
      return toast
    },
    [enqueueSnackbar, closeSnackbar, failureText],
  )
  return { enqueueError }
}
