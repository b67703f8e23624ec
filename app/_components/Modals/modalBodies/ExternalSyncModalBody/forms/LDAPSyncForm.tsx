/*
 * Draws the connection settings of an LDAP directory from the state it is given. Its keys are also
 * those of the custom JSON text: `{"ad_host":"pier"}` written there shows up as 'AD Host' here
 * once the type becomes 'ldap'.
 */
import { Input, PasswordInput } from 'kits/form-controls/formControlsIndex'
import { KeyFields } from '~/_components/TypeSettings/SettingsFields'
import { type TypeSettingsFormProps, textField } from '~/_components/TypeSettings/TypeSettingsForm'

export const LDAPSyncForm = (form: TypeSettingsFormProps) => (
  <KeyFields>
    <Input {...textField(form, 'ad_host', 'AD Host')} lpIgnore="true" />
    <Input {...textField(form, 'ad_port', 'AD Port')} lpIgnore="true" />
    <Input
      {...textField(form, 'base_dn', 'Base DN (point from where a server will search for users)')}
      lpIgnore="true"
    />
    <Input {...textField(form, 'username', 'Username')} lpIgnore="true" />
    <PasswordInput {...textField(form, 'password', 'Password')} lpIgnore="true" />
  </KeyFields>
)
