import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { type ReactNode, useEffect, useState } from 'react'
import { Navigate, useLocation } from 'react-router'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { PhraseError } from '~/_translate/PhraseError'
import { useRootContext } from '~/Root/RootContext'
import { MainViewPaneWrapper } from './MainViewPaneWrapper'
import { RouteAcl } from './RouteAcl'
import { routes } from './routes'

export { RouteAcl } from './RouteAcl'

const REFUSAL = new PhraseError('route_refused', 'You are unauthorized to view this route. Redirected home...')

function Refusal() {
  const { enqueueError } = useErrorSnackbar()
  useEffect(() => {
    enqueueError(REFUSAL)
  }, [enqueueError])
  return <Navigate replace to={routes.home} />
}

interface PrivateRouteProps {
  path?: string | readonly string[]
  exact?: boolean
  acl?: RouteAcl
  children: ReactNode
}

/** A route of the signed-in frame that only members with the right may see. Its `Switch` reads `path` and `exact`. */
export function PrivateRoute({ acl, children }: PrivateRouteProps) {
  const { isLoggedIn } = useRootContext()
  const { isAppAdmin, isSuperAdmin } = useGetMyUserAdminLevel()
  const { pathname } = useLocation()
  const isRefused = (acl === RouteAcl.appAdmin && !isAppAdmin) || (acl === RouteAcl.superAdmin && !isSuperAdmin)
  const [isOpen] = useState(!isRefused)
  if (isRefused && !isOpen) return <Refusal />
  if (!isLoggedIn) return 'You are not authenticated'
  return (
    <>
      {/* Whoever loses the right is asked first about what isn't saved on the screen. */}
      {isRefused && <Refusal />}
      <MainViewPaneWrapper>
        {/* A screen whose code doesn't come leaves the frame alone, and with it what is being written in the drawer. */}
        <ErrorBoundary showReloadButton resetKey={pathname}>
          {children}
        </ErrorBoundary>
      </MainViewPaneWrapper>
    </>
  )
}
