import { getMainDomain, isGenericAppBuild } from 'kits/session-native/mainDomain'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { Navigate } from 'react-router'
import { useLoginContext } from './LoginContext'
import { loginRoutes } from './loginRoutes'

/** Leads to the first screen: phones start with a choice of ways in, unless the member has taken one before. */
export function LoginRedirect() {
  const { formAlternativeVersion } = useLoginContext()
  const hasChosenTenant = isGenericAppBuild() && getMainDomain() !== ''
  const startsWithChoice = isNativeShell() && !hasChosenTenant && !formAlternativeVersion
  return <Navigate replace to={startsWithChoice ? loginRoutes.main : loginRoutes.login} />
}
