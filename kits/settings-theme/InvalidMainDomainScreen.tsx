import { clearSessionKeys } from 'kits/session-native/keyStore'
import { forgetMainDomain } from 'kits/session-native/mainDomain'
import { reloadApp } from 'kits/session-native/reload'
import { ErrorScreen } from './ErrorScreen'
import { settingsMissing } from './settings/fetchDocument'

/** Forgets every trace that leads to the unknown host: its stored address and the keys that name it. */
function resetCache() {
  forgetMainDomain()
  clearSessionKeys()
  const address = new URL(window.location.href)
  address.searchParams.delete('shared_key')
  window.history.replaceState(window.history.state, '', address)
  reloadApp()
}
const otherWay = {
  hint: {
    id: 'reset_cache_hint',
    defaultText: 'If that doesn’t help, please try resetting your cache and sign in again.',
    german: 'Wenn das nicht hilft, bitte den Cache zurücksetzen und neu anmelden.',
  },
  name: { id: 'reset_cache', defaultText: 'Reset Cache', german: 'Cache zurücksetzen' },
  onClick: resetCache,
}

/** The tenant's server is out of order for a moment, or its stored address is not, or no longer, one of a tenant. */
export const InvalidMainDomainScreen = () => (
  <ErrorScreen message={settingsMissing} showIcon showReloadButton otherWay={otherWay} />
)
