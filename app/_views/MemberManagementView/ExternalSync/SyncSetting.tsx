/*
 * Turns one synchronisation record into a row with its last activity and the controls that the
 * user may have. Whoever sees the row can edit; deleting and switching are added for support
 * alone. The name is worked out once and handed to the row and to each control, so that their
 * labels agree, as in "Edit: Shipyard" and "Delete: Shipyard".
 */
import { faRotate } from '@fortawesome/free-solid-svg-icons/faRotate'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { settingName } from '~/_components/TypeSettings/settingName'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { useFormatTimestamp } from '~/_helpers/time/useFormatTimestamp'
import { useDeleteExternalSync } from '~/graphql/hooks/settings/mutations/useDeleteExternalSync'
import type { SyncSettingRecord } from '~/graphql/hooks/settings/query/useExternalSyncSettings'
import { ActiveSyncSwitch } from './ActiveSyncSwitch'
import { DeleteSettingIcon } from './DeleteSettingIcon'
import { EditSettingIcon } from './EditSettingIcon'
import { SettingRow } from './SettingRow'

/** One synchronisation. Only the platform's own people switch and delete it. */
export function SyncSetting({ setting }: { setting: SyncSettingRecord }) {
  const { isAppSupport } = useGetMyUserAdminLevel()
  // The mutation is bound to this row's id here; it runs when the confirming dialog calls it.
  const { deleteExternalSync } = useDeleteExternalSync({ syncSettingId: setting.id })
  const { openModal } = useModal()
  // The record passed along makes this dialog an edit; the card's plus icon opens the same type
  // without one.
  const edit = () => openModal(ModalTypes.externalSync, { noPadding: true }, { setting })
  // An empty result, as for a synchronisation without any activity, gives way to the "[DID NOT RUN
  // YET]" text.
  const lastActivity = useFormatTimestamp(setting.lastActivityTimestamp, 'lll')
  const name = settingName(setting, 'Sync')
  return (
    <SettingRow
      icon={faRotate}
      name={name}
      isInUse={!!setting.active}
      about={`Last activity: ${lastActivity || '[DID NOT RUN YET]'}`}
      actions={
        <>
          <EditSettingIcon name={name} onClick={edit} />
          {isAppSupport && (
            <>
              <DeleteSettingIcon
                name={name}
                question="You are about to delete this Sync Settings. Are you sure?"
                onDelete={deleteExternalSync}
              />
              <ActiveSyncSwitch name={name} setting={setting} />
            </>
          )}
        </>
      }
    />
  )
}
