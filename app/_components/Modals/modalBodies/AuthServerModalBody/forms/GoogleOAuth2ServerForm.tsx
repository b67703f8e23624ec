/*
 * Fills the settings of a Google sign-in from an uploaded credential file and shows the web part
 * of the one held. Nothing is typed in here: a new file replaces the old values.
 */
import { isPlainObject } from 'es-toolkit'
import { CredentialFile, Credentials } from '~/_components/TypeSettings/CredentialFile'
import { SettingsFields } from '~/_components/TypeSettings/SettingsFields'
import { SetupHelp } from '~/_components/TypeSettings/SetupHelp'
import type { TypeSettingsFormProps } from '~/_components/TypeSettings/TypeSettingsForm'
import { CONFIG } from '~/config/config'

export const GoogleOAuth2ServerForm = ({ state, setState }: TypeSettingsFormProps) => (
  <SettingsFields>
    <SetupHelp href={CONFIG.googleSignInHelpUrl}>, upload auth setting file and provide user to impersonate</SetupHelp>
    {state.client_secret_json?.web && (
      <Credentials
        label="Your current config:"
        credentials={state.client_secret_json.web}
        isSecret={(key) => key === 'client_secret'}
      />
    )}
    <CredentialFile
      isMeant={({ web }) => isPlainObject(web)}
      onRead={(file) => {
        const { client_id, client_secret } = file.web
        // The file and the two values copied out of it go in one change, as the rules in
        // `useAuthServerForm` keep them together. Set one by one, an id could stand beside the
        // secret of another file.
        setState({ client_secret_json: file, client_id, client_secret })
      }}
    />
  </SettingsFields>
)
