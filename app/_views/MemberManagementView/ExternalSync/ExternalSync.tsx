/*
 * Shows the synchronisations and the authentication servers in two cards, or advice to contact
 * support for those who aren't app administrators. The level is checked in the outer component and
 * the reading is done in the inner one, so nobody else sends the query. One read feeds both cards:
 * until it is held they get no list and show a loader, and if it fails one message replaces them
 * both.
 */
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { T4 } from 'kits/settings-theme/themeIndex'
import { CardColumn } from '~/_components/FormElements/CardColumn'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useMissingRead } from '~/_components/ReadFailure/useMissingRead'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { useExternalSyncSettings } from '~/graphql/hooks/settings/query/useExternalSyncSettings'
import { AuthSetting } from './AuthSetting'
import { SettingsCard } from './SettingsCard'
import { SyncSetting } from './SyncSetting'
import { useLinkedSync } from './useLinkedSync'

/** The directories that members come from, and the servers that they sign in at. */
export function ExternalSync() {
  const { isAppAdmin } = useGetMyUserAdminLevel()
  return (
    <CardColumn>
      {isAppAdmin ? (
        <Settings />
      ) : (
        <ErrorMessageBox>Please contact Brevanto support to help with auth servers and sync settings</ErrorMessageBox>
      )}
    </CardColumn>
  )
}

function Settings() {
  const { data, isHeld, ...read } = useExternalSyncSettings()
  const failedRead = useMissingRead(isHeld, read)
  // Support alone gets the `onAdd` callbacks; a card without one draws no plus icon.
  const { isAppSupport } = useGetMyUserAdminLevel()
  const { openModal } = useModal()
  // Has to stand above the early return, since hooks must run in the same order at each render.
  // Until the lists are there it gets an empty array, finds nothing, and looks again once the
  // linked entry has come.
  useLinkedSync(data.syncSettings ?? [])
  if (failedRead.failure) return <FailedRead {...failedRead} />
  return (
    <>
      <T4 as="p" style={{ textWrap: 'balance' }}>
        For setting up new sync/auth connection, please create your authentication method first
      </T4>
      <SettingsCard
        title="Sync"
        about="Automatically sync users from Active Directory, Google, LDAP, Okta or Realogy"
        whenEmpty="No sync settings yet"
        addLabel="Create new Sync"
        onAdd={isAppSupport ? () => openModal(ModalTypes.externalSync, { noPadding: true }) : undefined}
        settings={isHeld ? (data.syncSettings ?? []) : undefined}
      >
        {(setting) => setting.deleted === false && <SyncSetting key={setting.id} setting={setting} />}
      </SettingsCard>
      <SettingsCard
        title="Authentication"
        about="Setup authentication using LDAP, Google, Okta, OneLogin or ADFS "
        whenEmpty="No auth settings yet"
        addLabel="Create new auth server"
        onAdd={isAppSupport ? () => openModal(ModalTypes.authServer, { noPadding: true }, {}) : undefined}
        settings={isHeld ? (data.authSettings ?? []) : undefined}
      >
        {(setting) => !setting.deleted && <AuthSetting key={setting.id} setting={setting} />}
      </SettingsCard>
    </>
  )
}
