/*
 * Asks for the API key, in a password input, and the domain of an Okta directory, which are kept
 * as `apiKey` and `oktaDomain`.
 */
import { Input, PasswordInput } from 'kits/form-controls/formControlsIndex'
import { SettingsFields } from '~/_components/TypeSettings/SettingsFields'
import { type TypeSettingsFormProps, textField } from '~/_components/TypeSettings/TypeSettingsForm'

export const OktaSyncForm = (form: TypeSettingsFormProps) => (
  <SettingsFields>
    <PasswordInput {...textField(form, 'apiKey', 'API Key')} />
    <Input {...textField(form, 'oktaDomain', 'Okta domain')} />
  </SettingsFields>
)
