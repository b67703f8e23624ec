/*
 * Shows an error toast and sends the member to the home route in the same pass. The address is
 * read while rendering, before the redirect changes it, so the toast names what was asked for.
 */
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useEffect } from 'react'
import { Navigate, useLocation } from 'react-router'
import { PhraseError } from '~/_translate/PhraseError'
import { routes } from './routes'

/** Leads home and says why. */
export function RouteNotFoundToastMessage({ errorMessage }: { errorMessage?: string }) {
  const { pathname, search } = useLocation()
  const { enqueueError } = useErrorSnackbar()
  const address = pathname + search
  useEffect(() => {
    const notFound = () =>
      new PhraseError('route_not_found', 'Route not found: "%{address}." Redirected home.', { address })
    enqueueError(errorMessage || notFound())
  }, [enqueueError, errorMessage, address])
  // Replaces the entry in the history; otherwise Back would return to the unknown address and be
  // sent home again.
  return <Navigate replace to={routes.home} />
}
