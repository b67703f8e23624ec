import { isIOS } from 'kits/session-native/device'
import { isNativeShell, nativeShell } from 'kits/session-native/nativeShell'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'

/** What a phone may know its owner by; others can't unlock the client. */
export const allowedBiometricTypes = ['face', 'finger']

const hasBiometricsPlugin = () => nativeShell().biometrics !== undefined

/** Whether fingerprint or face may unlock the client; only iOS devices offer it. */
export function useShouldUseBiometrics() {
  const { biometrics } = useAppSettings()
  return {
    shouldUseBiometrics: isNativeShell() && isIOS() && hasBiometricsPlugin() && Boolean(biometrics?.enabled),
  }
}
