import { openExternal } from 'kits/session-native/NativeContext/openExternal'
import { isNativeShell } from 'kits/session-native/nativeShell'

/** An address taken apart as browsers do it; nothing for one that they refuse, or that holds a script or a page. */
export function parseContentAddress(address: string | undefined) {
  if (!address || !URL.canParse(address, location.href)) return
  const url = new URL(address, location.href)
  return /^(javascript|vbscript|data):$/.test(url.protocol) ? undefined : url
}

/** Phone numbers, mail and other apps are for the browser; the phone shell's page has none around it. */
export const isForBrowser = ({ protocol }: Pick<URL, 'protocol'>) =>
  !/^(https?|blob|about):$/.test(protocol) && !isNativeShell()

/** Opens what a text leads to, outside the client. */
export function openContentLink(address: string | undefined) {
  if (address && parseContentAddress(address)) openExternal(address)
}
