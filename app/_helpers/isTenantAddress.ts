import { legacyGlobal } from 'kits/session-native/legacyGlobal'
import { getMainDomain } from 'kits/session-native/mainDomain'
import { CONFIG } from '~/config/config'

const originOf = (address: string) => {
  try {
    return new URL(address, window.location.href).origin
  } catch {
    return undefined
  }
}

/** Whether an address lies with the tenant: on its main domain or on the host that its settings name. */
export const isTenantAddress = (address: string) => {
  const mainDomain = getMainDomain()
  const { domain_name: host } = legacyGlobal().appSettings ?? {}
  // The settings name a bare host: only a tenant that is itself served without encryption may be reached so.
  const scheme = mainDomain.startsWith('http://') ? 'http' : 'https'
  const origins = [mainDomain, host && `${scheme}://${host}`].map((each) => each && originOf(`${each}`))
  const origin = originOf(address)
  return origin !== undefined && origin !== 'null' && origins.includes(origin)
}

/** The operator's plugin server may know the session too; nobody else. */
export const mayGetSessionKeys = (address: string) =>
  isTenantAddress(address) || originOf(address) === originOf(CONFIG.loginPluginUrl)
