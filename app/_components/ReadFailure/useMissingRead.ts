import { isGone } from './isGone'
import { useTryAgain } from './useTryAgain'

interface Read {
  loading: boolean
  error?: unknown
  refetch: () => unknown
}

/** Why there is nothing to show. What is held stays, whatever becomes of reading it anew. */
export const useMissingRead = (isHeld: boolean, { loading, error, refetch }: Read) =>
  useTryAgain(isHeld ? undefined : (error ?? (loading ? undefined : isGone)), refetch)
