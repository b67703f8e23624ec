import { type ReactNode, useMemo } from 'react'
import { useSnackbar } from './useSnackbar'

const key = 'saved'

/** Says that something is saved: once at a time, and no longer than until the next dialog opens, whose buttons it would cover. */
export function useSavedToast() {
  const { enqueueSnackbar, closeSnackbar } = useSnackbar()
  return useMemo(
    () => ({
      tellSaved: (message: ReactNode) => void enqueueSnackbar(message, { key }),
      closeSaved: () => closeSnackbar(key),
    }),
    [enqueueSnackbar, closeSnackbar],
  )
}
