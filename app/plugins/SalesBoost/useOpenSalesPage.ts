import { getSharedKey } from 'kits/session-native/keyStore'
import { getAppBaseUrl } from 'kits/session-native/mainDomain'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { handToShell } from '~/_helpers/downloadFile'
import { openFramed } from '~/_helpers/openFramed'

interface SalesPage {
  /** What the plugin server calls it. */
  name: string
  title: string
  /** What the page is about. */
  values: Record<string, string>
}

/** Opens a page of the plugin server, which knows the member by their shared key. */
export function useOpenSalesPage() {
  const appSettings = useAppSettings()
  return ({ name, title, values }: SalesPage) => {
    const query = new URLSearchParams({ shared_key: getSharedKey() || '', ...values })
    const address = `${getAppBaseUrl({ appSettings })}/plugincore/index.php/plugins/vap_drive/${name}?${query}`
    if (!handToShell(address)) openFramed({ name: 'BRV_salesWindow', title, address })
  }
}
