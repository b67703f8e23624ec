/*
 * Signals that an app's settings changed; the event carries `appId`, not the settings.
 */
import { gql } from '~/graphql/gql/gql'

export const APP_SETTINGS_CHANGED = gql<'AppSettingsChanged'>`
  subscription AppSettingsChanged($appId: Int!) {
    appSettingsChanged(appId: $appId) {
      appId
    }
  }
`
