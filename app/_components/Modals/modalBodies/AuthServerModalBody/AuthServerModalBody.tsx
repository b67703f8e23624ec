import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Select } from 'kits/form-controls/formControlsIndex'
import { useStore } from 'kits/react-tools/useStore'
import { SettingsDialog } from '~/_components/TypeSettings/SettingsDialog'
import { settingName } from '~/_components/TypeSettings/settingName'
import type { AuthSettingRecord } from '~/graphql/hooks/settings/query/useExternalSyncSettings'
import { authServerTypeFormMap, CustomAuthServerForm } from './authServerTypeFormMap'
import { typeOptions, typesKeys } from './authServerTypes'
import { newAuthServer, useAuthServerForm } from './useAuthServerForm'

interface AuthServerModalBodyProps extends ModalBodyProps {
  /** None for a new one. */
  setting?: AuthSettingRecord
}

/** How members sign in. Whoever makes a server for an outside provider goes on with it here. */
export function AuthServerModalBody({ setting, closeModal, titleId }: AuthServerModalBodyProps) {
  const { form, server } = useAuthServerForm(setting, closeModal)
  const { type, isSaving } = useStore(form, ({ values, isSaving }) => ({ type: values.type, isSaving }))
  const Settings = authServerTypeFormMap.get(type) ?? CustomAuthServerForm
  return (
    <SettingsDialog
      titleId={titleId}
      title={server ? settingName(server, 'Auth server') : 'Create new auth server'}
      choice={
        !server && (
          <Select
            label="Select type of auth server"
            options={typeOptions}
            value={typesKeys.includes(type) ? type : ''}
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
