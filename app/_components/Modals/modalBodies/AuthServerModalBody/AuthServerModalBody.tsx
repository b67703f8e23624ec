import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Select } from 'kits/form-controls/formControlsIndex'
import { useStore } from 'kits/react-tools/useStore'
import { useState } from 'react'
import { SettingsDialog } from '~/_components/TypeSettings/SettingsDialog'
import type { AuthSettingRecord } from '~/graphql/hooks/settings/query/useExternalSyncSettings'
import { UnsavedWorkGuard } from '~/navigation/RouteLeavingGuard'
import { authServerTypeFormMap, CustomAuthServerForm } from './authServerTypeFormMap'
import { typeOptions, typesKeys } from './authServerTypes'
import { newAuthServer, useAuthServerForm } from './useAuthServerForm'

interface AuthServerModalBodyProps extends ModalBodyProps {
  /** None for a new one. */
  setting?: AuthSettingRecord
}

/** How members sign in. Whoever makes a server for an outside provider goes on with it here. */
export function AuthServerModalBody({ setting, ...modal }: AuthServerModalBodyProps) {
  const [made, setMade] = useState<AuthSettingRecord>()
  const server = made ?? setting
  return <AuthServer key={server?.id} {...modal} server={server} isFresh={!!made} onMade={setMade} />
}

interface AuthServerProps extends ModalBodyProps {
  server?: AuthSettingRecord
  /** Made a moment ago. */
  isFresh: boolean
  onMade: (server?: AuthSettingRecord) => void
}

function AuthServer({ server, isFresh, onMade, closeModal, titleId }: AuthServerProps) {
  const { form, made } = useAuthServerForm(server)
  const type = useStore(form, ({ values }) => values.type)
  const Settings = authServerTypeFormMap.get(type) ?? CustomAuthServerForm
  return (
    <>
      <UnsavedWorkGuard when={form.isUnsaved} />
      <SettingsDialog
        titleId={titleId}
        title={server ? server.name : 'Create new auth server'}
        choice={
          !server && (
            <Select
              label="Select type of auth server"
              options={typeOptions}
              value={typesKeys.includes(type) ? type : ''}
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
                // an emptied one begins anew, too
                key={type}
                form={form}
                isStored={!!server}
                isFresh={isFresh}
                onMade={() => (made.current ? onMade(made.current) : closeModal())}
                onSaved={closeModal}
              />
            ),
          },
        ]}
      />
    </>
  )
}
