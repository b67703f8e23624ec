import { isIOS } from 'kits/session-native/device'
import { isNativeShell, nativeShell } from 'kits/session-native/nativeShell'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'

const hasBiometricsPlugin = () => nativeShell().biometrics !== undefined

/** Whether fingerprint or face may unlock the client; only iOS devices offer it. */
export function useShouldUseBiometrics() {
  const { biometrics } = useAppSettings()
  return {
    shouldUseBiometrics: isNativeShell() && isIOS() && hasBiometricsPlugin() && Boolean(biometrics?.enabled),
  }
}
