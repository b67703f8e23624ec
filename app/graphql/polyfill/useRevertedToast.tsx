import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { type ReactNode, useCallback } from 'react'
import { Translate } from '~/_translate/Translate'

/** Tells why a change that showed at once was taken back; with `name`, of what, for those who don't see it any more. */
export function useRevertedToast() {
  const { enqueueError } = useErrorSnackbar()
  return useCallback(
    (reason: ReactNode, name?: string) =>
      enqueueError(
        <>
          {name && <div>{name}</div>}
          <div>{reason}</div>
          <div>
            <Translate id="changes_reverted" defaultText="Your changes have been reverted." />
          </div>
        </>,
        { key: typeof reason === 'string' ? `${name ?? ''} ${reason}` : undefined },
      ),
    [enqueueError],
  )
}
