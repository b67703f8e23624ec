/*
 * Takes the settings of a Google directory: a credential file, whose content becomes
 * `auth_config`, and the user to impersonate. Both go into the state that the surrounding form
 * hands in.
 */
import { Input } from 'kits/form-controls/formControlsIndex'
import { CredentialFile, Credentials } from '~/_components/TypeSettings/CredentialFile'
import { SettingsFields } from '~/_components/TypeSettings/SettingsFields'
import { SetupHelp } from '~/_components/TypeSettings/SetupHelp'
import { type TypeSettingsFormProps, textField } from '~/_components/TypeSettings/TypeSettingsForm'
import { CONFIG } from '~/config/config'

/**
 * The current credentials appear once there are some, with every entry treated as secret. Reading
 * another file hands over a new `auth_config` and no other key.
 */
export function GoogleSyncForm(form: TypeSettingsFormProps) {
  const { state, setState } = form
  return (
    <SettingsFields>
      <SetupHelp href={CONFIG.googleSyncHelpUrl}>, upload auth setting file and provide user to impersonate</SetupHelp>
      {state.auth_config && (
        <Credentials label="Your current auth config:" credentials={state.auth_config} isSecret={() => true} />
      )}
      <CredentialFile onRead={(auth_config) => setState({ auth_config })} />
      <Input {...textField(form, 'user_to_impersonate', 'User to impersonate')} />
    </SettingsFields>
  )
}
