import { useIsGone } from 'kits/react-tools/useIsGone'
import { useFailureText } from 'kits/settings-theme/failureText'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useRef, useState } from 'react'

/**
 * For the buttons of a dialog whose work takes a while. One runs at a time; the dialog closes when it has succeeded, and
 * stays with the reason when it has failed. A toast tells who has closed it meanwhile. Without `closeModal` the dialog
 * stays for more.
 */
export function useModalAction(closeModal?: () => void) {
  const isRunning = useRef(false)
  const isClosed = useIsGone()
  const { enqueueError } = useErrorSnackbar()
  const failureText = useFailureText()
  const [running, setRunning] = useState<string>()
  const [error, setError] = useState<string>()

  const run = async (name: string, work: () => unknown) => {
    if (isRunning.current) return // a second press would do it twice
    isRunning.current = true
    setRunning(name)
    setError(undefined)
    try {
      await work()
      if (closeModal) return closeModal() // nothing runs any more, though a floating bar's buttons are there until faded
    } catch (failure) {
      if (isClosed.current) enqueueError(failure)
      else setError(failureText(failure))
    }
    isRunning.current = false
    setRunning(undefined)
  }
  return {
    run,
    running,
    error,
    /** For when what the failure was about has changed. */
    forgetError: () => setError(undefined),
  }
}
