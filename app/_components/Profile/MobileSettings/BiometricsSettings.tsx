/*
 * Offers a switch for unlocking with biometrics where useShouldUseBiometrics calls for it. The
 * native shell is asked once, after mounting, which kind the phone has, and the answer decides
 * both the label and whether the switch can be used.
 */
import { LocalStorageKey } from 'kits/session-native/LocalStorageKey'
import { nativeShell } from 'kits/session-native/nativeShell'
import { useEffect, useState } from 'react'
import { allowedBiometricTypes, useShouldUseBiometrics } from '~/mobile/useShouldUseBiometrics'
import { PreferenceSwitch } from './PreferenceSwitch'

/**
 * Each kind in allowedBiometricTypes needs an entry here, or its label would read "Use undefined
 * ID".
 */
const typeToLabelMap: Record<string, string> = { face: 'Face', finger: 'Touch' }

function UnlockSwitch() {
  const [type, setType] = useState<string | null>(null)
  useEffect(() => {
    nativeShell()
      .biometrics?.kind()
      .then(setType, (error) => console.log('Biometrics available error', error))
  }, [])
  // Null means that no kind is known yet; a known kind that isn't allowed, such as iris, gets its
  // own label.
  const isUsable = type !== null && allowedBiometricTypes.includes(type)
  const label = isUsable ? `Use ${typeToLabelMap[type]} ID` : type === null ? 'Loading ...' : 'Quick Auth not available'
  return <PreferenceSwitch preference={LocalStorageKey.biometricAuth} label={label} disabled={!isUsable} />
}

/** Whether the phone has to recognise its owner before it shows the client. */
export const BiometricsSettings = () => useShouldUseBiometrics().shouldUseBiometrics && <UnlockSwitch />
