import { isAndroid, isIOS } from 'kits/session-native/device'
import { isNativeShell } from 'kits/session-native/nativeShell'
import type { AppSettings } from 'kits/settings-theme/settingsIndex'
import { phoneAppLinks } from '~/_components/Modals/modalBodies/phoneAppLinks'

/** Whoever sets a password there came from a mail and should stay. */
const passwordPaths = ['/send_reset_password_request', '/new_password']

/** Whether this is a phone's browser whose member may be sent to the tenant's phone app. */
export function mayOfferApp(settings: Pick<AppSettings, 'mobile_versions' | 'mobile_info'>, pathname: string) {
  const { mobile_versions } = settings
  if (isNativeShell() || !mobile_versions || !Object.keys(mobile_versions).length) return false
  const device = isIOS() ? 'ios' : isAndroid() ? 'android' : undefined
  if (!device || !Object.values(phoneAppLinks(settings)).some((link) => link)) return false
  return !mobile_versions.hide_mobile_overlay?.includes(device) && !passwordPaths.includes(pathname)
}
