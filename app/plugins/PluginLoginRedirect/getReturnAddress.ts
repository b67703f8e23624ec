import { getMainDomain } from 'kits/session-native/mainDomain'
import { parseWebAddress } from '~/_helpers/parseWebAddress'
import type { Plugin } from '~/graphql/hooks/plugins/pluginsHooksIndex'

/** Anybody can write a link to here: only what belongs to the client, the tenant or the plugin may be its target. */
export function getReturnAddress(target: string | null, plugin: Pick<Plugin, 'typeSpecificProps'> | undefined) {
  const { url, mobileUrl } = plugin?.typeSpecificProps ?? {}
  const known = [window.location.origin, getMainDomain(), url, mobileUrl]
  const origins = known.map((address) => address && parseWebAddress(address)?.origin)
  const address = target ? parseWebAddress(target) : undefined
  return address && origins.includes(address.origin) ? address.href : undefined
}
