import { JSONSettings } from '~/_components/TypeSettings/JSONSettings'
import { SettingsFields } from '~/_components/TypeSettings/SettingsFields'
import type { AuthServerFormProps } from '../withAuthServerSettingsSave'

/** For all servers that have no form of their own. */
export const DefaultAuthServerForm = ({ form, state }: AuthServerFormProps) => (
  <SettingsFields>
    <JSONSettings
      settings={state}
      change={(update) => form.change(({ settings }) => ({ settings: update(settings) }))}
    />
  </SettingsFields>
)
