/*
 * Edits the settings of an LDAP server: four single texts, bound by their keys through
 * `textField`, and two lists. A change hands on just the key it concerns and leaves the others to
 * `setState`.
 */
import { Input, PasswordInput } from 'kits/form-controls/formControlsIndex'
import { KeyFields } from '~/_components/TypeSettings/SettingsFields'
import { TextsPicker } from '~/_components/TypeSettings/TextsPicker'
import { type TypeSettingsFormProps, textField } from '~/_components/TypeSettings/TypeSettingsForm'

/**
 * The lists arrive whole from their pickers, under the key they are stored by. Those two keys are
 * also named in the `merge` rules of `useAuthServerForm`, so renaming one here means renaming it
 * there.
 */
export const LDAPAuthServerForm = (form: TypeSettingsFormProps) => (
  <KeyFields>
    <Input {...textField(form, 'ldap_host', 'LDAP Host')} />
    <Input {...textField(form, 'ldap_port', 'LDAP Port')} />
    <Input {...textField(form, 'dn_user', 'DN user')} />
    <PasswordInput {...textField(form, 'dn_password', 'DN password')} />
    <TextsPicker
      label="Search domain base"
      placeholder="to add search domain base start typing..."
      texts={form.state.search_domain_base}
      onChange={(search_domain_base) => form.setState({ search_domain_base })}
    />
    <TextsPicker
      label="Search filter"
      placeholder="to add search filter start typing..."
      texts={form.state.search_filter}
      onChange={(search_filter) => form.setState({ search_filter })}
    />
  </KeyFields>
)
