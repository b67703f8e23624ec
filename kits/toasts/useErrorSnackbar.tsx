import { isValidElement, useCallback } from 'react'
import type { ToastOptions } from './queue'
import { Toast } from './Toast'
import { ToastVariant } from './ToastFrame'
import { useSnackbar } from './useSnackbar'

const textOf = (value: unknown) => {
  if (isValidElement(value)) return value
  return String((value as { message?: unknown } | null | undefined)?.message ?? value)
}

export function useErrorSnackbar() {
  const { enqueueSnackbar } = useSnackbar()
  /** Takes a failure or a text. */
  const enqueueError = useCallback(
    (value: unknown, options?: Pick<ToastOptions, 'key'>) => {
      enqueueSnackbar(textOf(value), {
        ...options,
        anchorOrigin: { vertical: 'bottom', horizontal: 'center' },
        content: (key, text) => <Toast id={key} text={text} variant={ToastVariant.error} />,
      })
    },
    [enqueueSnackbar],
  )
  return { enqueueError }
}
