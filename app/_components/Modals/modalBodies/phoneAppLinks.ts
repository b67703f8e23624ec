import { isIOS } from 'kits/session-native/device'
import type { AppSettings } from 'kits/settings-theme/settingsIndex'

/** Where the members of this phone get the tenant's app, and what opens it there. */
export const phoneAppLinks = ({ mobile_info: info = {} }: Pick<AppSettings, 'mobile_info'>) =>
  isIOS()
    ? { storeLink: info.itunes_app_link, appLink: info.apple_native_link }
    : { storeLink: info.android_app_link, appLink: info.android_native_link }
