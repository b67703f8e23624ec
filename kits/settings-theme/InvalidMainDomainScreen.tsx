import { clearSessionKeys, deleteCookies } from 'kits/session-native/keyStore'
import { reloadApp } from 'kits/session-native/reload'
import { ErrorMessageBox } from './ErrorMessageBox'
import { ErrorPage } from './errors/ErrorPage'
import { RecoveryButton } from './errors/RecoveryButton'

/** Forgets every trace that leads to the unknown host: its stored address and the keys that name it. */
function resetCache() {
  deleteCookies(['main_domain'])
  clearSessionKeys()
  const address = new URL(window.location.href)
  address.searchParams.delete('shared_key')
  window.history.replaceState(window.history.state, '', address)
  reloadApp()
}

/** The stored address of the tenant's server is not, or no longer, one of a tenant. */
export const InvalidMainDomainScreen = () => (
  <ErrorPage>
    <ErrorMessageBox>Unexpected Load Settings error. Please try resetting your cache.</ErrorMessageBox>
    <RecoveryButton onClick={resetCache}>Reset Cache</RecoveryButton>
  </ErrorPage>
)
