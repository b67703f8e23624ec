import { useSnackbar } from 'kits/toasts/toastIndex'
import { type ReactNode, useEffect } from 'react'

const key = 'menu-editor'

/** For what a dialog has done. The toast goes when the next dialog opens, since it would lie over that one's buttons. */
export function useEditorToast() {
  const { enqueueSnackbar, closeSnackbar } = useSnackbar()
  useEffect(() => closeSnackbar(key), [closeSnackbar])
  return (message: ReactNode) => enqueueSnackbar(message, { key })
}
