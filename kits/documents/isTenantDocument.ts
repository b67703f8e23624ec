import { withScheme } from 'kits/session-native/mainDomain'
import type { AppSettings } from 'kits/settings-theme/settingsIndex'

const hostOf = (address: string) => (URL.canParse(address, location.href) ? new URL(address, location.href).host : '')

/** Whether a document lies on one of the tenant's hosts. The client reads no others. */
export const isTenantDocument = (address: string, { domain_name, cdn_url }: Partial<AppSettings> = {}) => {
  const own = [domain_name, cdn_url].flatMap((place) => (place ? hostOf(withScheme(place)) : []))
  return [location.host, ...own].includes(hostOf(address))
}
