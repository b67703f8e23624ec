import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { type ReactNode, useCallback } from 'react'
import { Translate } from '~/_translate/Translate'

/** Tells why a change that showed at once was taken back. */
export function useRevertedToast() {
  const { enqueueError } = useErrorSnackbar()
  return useCallback(
    (reason: ReactNode) =>
      enqueueError(
        <>
          <div>{reason}</div>
          <div>
            <Translate id="changes_reverted" defaultText="Your changes have been reverted." />
          </div>
        </>,
        { key: typeof reason === 'string' ? reason : undefined },
      ),
    [enqueueError],
  )
}
