import { createContext, useContext } from 'react'
import type { ToastQueue } from './queue'

export const ToastQueueContext = createContext<ToastQueue>({
  enqueueSnackbar: (_message, options) => {
    console.warn('A toast needs a ToastProvider above its caller')
    return options?.key ?? ''
  },
  closeSnackbar: () => {},
  uncoverPage: () => {},
  makeRoom: () => {},
})

/** The toast queue; the record stays the same one. */
export const useSnackbar = () => useContext(ToastQueueContext)
