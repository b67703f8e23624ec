import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useEffect } from 'react'
import { Navigate, useLocation } from 'react-router'
import { routes } from './routes'

/** Leads home and says why. */
export function RouteNotFoundToastMessage({ errorMessage }: { errorMessage?: string }) {
  const { pathname, search } = useLocation()
  const { enqueueError } = useErrorSnackbar()
  const message = errorMessage || `Route not found: "${pathname}${search}." Redirected home.`
  useEffect(() => enqueueError(message, { key: message }), [enqueueError, message])
  return <Navigate replace to={routes.home} />
}
