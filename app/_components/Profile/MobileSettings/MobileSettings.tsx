import { isNativeShell } from 'kits/session-native/nativeShell'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { Translate } from '~/_translate/Translate'
import { SettingsTab } from '../SettingsTab'
import { BiometricsSettings } from './BiometricsSettings'
import { NativeAppVersionManagement } from './NativeAppVersionManagement'

/** What a member settles for the phone in their hand, not for their account. */
export const MobileSettings = () => (
  <SettingsTab title={<Translate id="mobile_settings" />}>
    {isNativeShell() ? (
      <>
        <NativeAppVersionManagement />
        <BiometricsSettings />
      </>
    ) : (
      <ErrorMessageBox>Mobile settings not available</ErrorMessageBox>
    )}
  </SettingsTab>
)
