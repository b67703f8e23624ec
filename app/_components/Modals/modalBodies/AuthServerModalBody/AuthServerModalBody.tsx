/*
 * Edits a stored sign-in server, or creates one and then goes on with it in the same dialog.
 * `useAuthServerForm` holds the values and the server they belong to; this component picks the
 * settings form for the type and passes the shared `form` down to it. That form reports a finished
 * save through `onSaved`.
 */
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Select } from 'kits/form-controls/formControlsIndex'
import { useStore } from 'kits/react-tools/useStore'
import { SettingsDialog } from '~/_components/TypeSettings/SettingsDialog'
import { settingName } from '~/_components/TypeSettings/settingName'
import type { AuthSettingRecord } from '~/graphql/hooks/settings/query/useExternalSyncSettings'
import { authServerTypeFormMap, CustomAuthServerForm } from './authServerTypeFormMap'
import { newAuthServer, useAuthServerForm } from './useAuthServerForm'

/** What can be created. Other types may be stored. */
const typeOptions = [
  { label: 'Select type', value: '' },
  { label: 'SAML - (Azure, onelogin, OKTA etc.)', value: 'saml20sp' },
  { label: 'Google OAUTH2', value: 'googleoauth2' },
  { label: 'LDAP', value: 'ldap' },
  { label: 'Local Authentication', value: 'local' },
]

interface AuthServerModalBodyProps extends ModalBodyProps {
  /** None for a new one. */
  setting?: AuthSettingRecord
}

/** How members sign in. Whoever makes a server for an outside provider goes on with it here. */
export function AuthServerModalBody({ setting, closeModal, titleId }: AuthServerModalBodyProps) {
  // `server` rather than `setting` tells whether there is a stored one, since a new server gets
  // stored while the dialog is open.
  const { form, server } = useAuthServerForm(setting, closeModal)
  const { type, isSaving } = useStore(form, ({ values, isSaving }) => ({ type: values.type, isSaving }))
  // A stored type that has no form of its own, such as "harbour", can still be edited in the
  // custom one.
  const Settings = authServerTypeFormMap.get(type) ?? CustomAuthServerForm
  // The type can be chosen only until the server exists, and not during a save. Choosing one
  // starts again from `newAuthServer`, which drops what was typed for the previous type, the name
  // included.
  return (
    <SettingsDialog
      titleId={titleId}
      title={server ? settingName(server, 'Auth server') : 'Create new auth server'}
      choice={
        !server && (
          <Select
            label="Select type of auth server"
            options={typeOptions}
            value={type}
            locked={isSaving}
            onChange={({ target }) => form.change(() => ({ ...newAuthServer, type: String(target.value) }))}
          />
        )
      }
      tabs={[
        {
          id: 'settings',
          label: 'Settings',
          component: (
            <Settings
              form={form}
              isStored={!!server}
              // what was typed during the save keeps the dialog open
              onSaved={() => form.isUnsaved() || closeModal()}
            />
          ),
        },
      ]}
    />
  )
}
