/*
 * Draws the settings of a Ceridian directory. The second argument of each helper is the key of the
 * setting and the third its label, so a changed key would no longer find the values already
 * stored.
 */
import { Checkbox, Input, PasswordInput } from 'kits/form-controls/formControlsIndex'
import { KeyFields } from '~/_components/TypeSettings/SettingsFields'
import { type TypeSettingsFormProps, textField, tickBox } from '~/_components/TypeSettings/TypeSettingsForm'

export const CeridianSyncForm = (form: TypeSettingsFormProps) => (
  <KeyFields>
    <Input {...textField(form, 'companyName', 'Company Name')} lpIgnore="true" />
    <Checkbox {...tickBox(form, 'tribalSync', 'Tribal Sync')} />
    <Input {...textField(form, 'expandString', 'Expand string')} lpIgnore="true" />
    <Input {...textField(form, 'username', 'Username')} lpIgnore="true" />
    <PasswordInput {...textField(form, 'password', 'Password')} lpIgnore="true" />
  </KeyFields>
)
