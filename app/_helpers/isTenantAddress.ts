import { haveSameOrigin } from 'kits/session-native/addresses'
import { legacyGlobal } from 'kits/session-native/legacyGlobal'
import { getMainDomain } from 'kits/session-native/mainDomain'
import { CONFIG } from '~/config/config'

/** Whether an address lies with the tenant: on its main domain or on the host that its settings name. */
export const isTenantAddress = (address: string) => {
  const mainDomain = getMainDomain()
  const { domain_name: host } = legacyGlobal().appSettings ?? {}
  // The settings name a bare host: only a tenant that is itself served without encryption may be reached so.
  const scheme = mainDomain.startsWith('http://') ? 'http' : 'https'
  return haveSameOrigin(address, mainDomain) || (!!host && haveSameOrigin(address, `${scheme}://${host}`))
}

/** The operator's plugin server may know the session too; nobody else. */
export const mayGetSessionKeys = (address: string) =>
  isTenantAddress(address) || haveSameOrigin(address, CONFIG.loginPluginUrl)
