/*
 * Draws the dialog in which a synchronisation is created or changed. The three forms come from
 * useSyncForms and are held here, above the tabs, so the guard and the tab with the runs can ask
 * about unsaved work on all of them. Saving on a tab leads to finish, which closes the dialog once
 * none of the forms has unsaved changes. A synchronisation that isn't stored yet has no tabs but
 * the one for its connection.
 */
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Select } from 'kits/form-controls/formControlsIndex'
import { useStore } from 'kits/react-tools/useStore'
import { useSnackbar } from 'kits/toasts/toastIndex'
import { SettingsDialog } from '~/_components/TypeSettings/SettingsDialog'
import { settingName } from '~/_components/TypeSettings/settingName'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { useLocationSearchParams } from '~/_helpers/location/useLocationSearchParams'
import { Translate } from '~/_translate/Translate'
import type { SyncSettingRecord } from '~/graphql/hooks/settings/query/useExternalSyncSettings'
import { UnsavedWorkGuard } from '~/navigation/RouteLeavingGuard'
import { RunSync } from './RunSync'
import { SyncUserAttributes } from './SyncUserAttributes'
import { SyncUserExclusionOptions } from './SyncUserExclusionOptions'
import { CustomSyncForm, syncTypeFormMap } from './syncTypeFormMap'
import { optionMap, typeOptions } from './syncTypes'
import { useSyncForms } from './useSyncForms'

interface ExternalSyncModalBodyProps extends ModalBodyProps {
  /** None for a new one. */
  setting?: SyncSettingRecord
}

/** Where members come from: how the directory is reached, what it tells of them, whom it leaves out, and its runs. */
export function ExternalSyncModalBody({ setting, closeModal, titleId }: ExternalSyncModalBodyProps) {
  const { isAppSupport, isAppAdmin } = useGetMyUserAdminLevel()
  const { search } = useLocationSearchParams()
  const { connection, mappings, exclusions } = useSyncForms(setting)
  const { type, isSaving } = useStore(connection, ({ values: { type }, isSaving }) => ({ type, isSaving }))
  const { enqueueSnackbar } = useSnackbar()
  const name = setting ? settingName(setting, 'Sync') : 'Create new Sync'
  // A type that has no form in the map is edited with the custom one.
  const Connection = syncTypeFormMap.get(type) ?? CustomSyncForm

  const forms = [connection, mappings, exclusions]
  const isUnsaved = () => forms.some((form) => form.isUnsaved())
  /** What is written on another tab keeps the dialog open. */
  const finish = () => {
    // This runs after a tab has saved, so whatever is still unsaved belongs to another tab. If the
    // mappings are saved while a filter is half written, the dialog stays open and the message
    // says why.
    if (!isUnsaved()) return closeModal()
    enqueueSnackbar(
      <Translate id="unsaved_on_other_tab" defaultText="This is saved. Another tab still has unsaved changes." />,
    )
  }
  /** A new one stands at the end of the list, and does nothing yet. */
  const finishCreation = () => {
    enqueueSnackbar(
      <Translate
        id="sync_created"
        defaultText="The synchronisation is created. Map its attributes, then switch it on."
      />,
    )
    finish()
  }

  // App support sees the connection. The other three tabs need a stored setting and are for app
  // support and app admins, so an app admin without app support gets three tabs and app support
  // gets four. The entry that is false for the others is filtered out at the end.
  const tabs = [
    isAppSupport && {
      id: 'settings',
      label: 'Settings',
      isKept: true, // a text that is no JSON yet is nowhere else
      component: <Connection form={connection} isStored={!!setting} onSaved={setting ? finish : finishCreation} />,
    },
    ...(setting && (isAppSupport || isAppAdmin)
      ? [
          {
            id: 'user-attributes',
            label: 'User attributes',
            component: <SyncUserAttributes form={mappings} syncSettingsName={name} onSaved={finish} />,
          },
          {
            id: 'user-filters',
            label: 'User filters',
            component: <SyncUserExclusionOptions form={exclusions} onSaved={finish} />,
          },
          {
            id: 'run-sync',
            label: <Translate id="sync_status" />,
            component: <RunSync syncSettingId={setting.id} isUnsaved={isUnsaved} />,
          },
        ]
      : []),
  ].filter((tab) => !!tab)
  // An address that names a synchronisation opens the tab with its runs. Its place is looked up by
  // id because it differs: 3 when the connection tab is there, 2 when it isn't.
  const isLinked = !!setting && !!search.syncSettingId

  // The type can be chosen during creation and not afterwards. Another type begins with empty
  // settings, so nothing written for the previous one is carried over, and the choice is locked
  // while a save is under way.
  return (
    <>
      <UnsavedWorkGuard when={isUnsaved} pack={() => forms.flatMap(({ work }) => work.pack() ?? [])} />
      <SettingsDialog
        titleId={titleId}
        title={name}
        choice={
          !setting && (
            <Select
              label="Select type of sync"
              options={typeOptions}
              value={optionMap.has(type) ? type : ''}
              locked={isSaving}
              onChange={({ target }) => connection.change(() => ({ type: String(target.value), settings: {} }))}
            />
          )
        }
        tabs={tabs}
        defaultSelected={isLinked ? tabs.findIndex(({ id }) => id === 'run-sync') : 0}
      />
    </>
  )
}
