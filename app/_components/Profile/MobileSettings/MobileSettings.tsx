import { isNativeShell } from 'kits/session-native/nativeShell'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { Translate } from '~/_translate/Translate'
import { SettingsColumn } from '../SettingsColumn'
import { TopLabel } from '../TopLabel'
import { BiometricsSettings } from './BiometricsSettings'
import { NativeAppVersionManagement } from './NativeAppVersionManagement'

/** What a member settles for the phone in their hand, not for their account. */
export const MobileSettings = () => (
  <>
    <TopLabel label={<Translate id="mobile_settings" />} />
    <SettingsColumn>
      {isNativeShell() ? (
        <>
          <NativeAppVersionManagement />
          <BiometricsSettings />
        </>
      ) : (
        <ErrorMessageBox>Mobile settings not available</ErrorMessageBox>
      )}
    </SettingsColumn>
  </>
)
