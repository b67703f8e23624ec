import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useEffect } from 'react'
import { isGone } from './isGone'
import { useTryAgain } from './useTryAgain'

interface Read {
  loading: boolean
  error?: unknown
  refetch: () => unknown
}

/** Why there is nothing to show. What is held stays where reading it anew fails, and a toast tells of that. */
export function useMissingRead(isHeld: boolean, { loading, error, refetch }: Read) {
  const { enqueueError } = useErrorSnackbar()
  useEffect(() => {
    if (error && isHeld) enqueueError(error)
  }, [error, isHeld, enqueueError])
  const tried = useTryAgain(error ?? (loading ? undefined : isGone), refetch)
  // another question may be answered before the one that is tried again
  return isHeld ? { ...tried, failure: undefined } : tried
}
