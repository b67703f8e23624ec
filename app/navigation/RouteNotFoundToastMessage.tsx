import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useEffect } from 'react'
import { Navigate, useLocation } from 'react-router'
import { routes } from './routes'

/** Leads home and says why. */
export function RouteNotFoundToastMessage({ errorMessage }: { errorMessage?: string }) {
  const { pathname, search } = useLocation()
  const { enqueueError } = useErrorSnackbar()
  useEffect(() => {
    enqueueError(errorMessage || `Route not found: "${pathname}${search}." Redirected home.`)
  }, [enqueueError, errorMessage, pathname, search])
  return <Navigate replace to={routes.home} />
}
