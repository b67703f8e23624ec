import { nativeShell } from 'kits/session-native/nativeShell'
import { toOptionsString } from './windowOptions'

const EXTERNAL_SYSTEM_OPTIONS = {
  suppressesIncrementalRendering: 'yes',
  toolbar: 'no',
  EnableViewPortScale: 'yes',
  clearcache: 'yes',
  clearsessioncache: 'yes',
  hardwareback: 'no',
  location: 'no',
  closebuttoncaption: 'cancel',
}
const systemOptionsString = toOptionsString(EXTERNAL_SYSTEM_OPTIONS)

/** Signs on in the device's own browser, which comes back by a link that opens the app. */
export function openExternalSSOWindow({ ssoAuthNativeUrl }: { ssoAuthNativeUrl: string }) {
  const { build, browser } = nativeShell()
  const scheme = build?.bundleId.replaceAll('.', '')
  browser?.open(`${ssoAuthNativeUrl}&tmpnativebackloadurl=${scheme}`, '_system', systemOptionsString)
}
