/*
 * Shows one sign-in server as a row with its name, its number of users and the actions open to the
 * viewer. The lock is tested first: a locked server shows a lock to everyone, app support
 * included. On any other, app support gets the icons to edit and delete, and the rest get none.
 * Editing opens a modal with the setting, while deleting is left to DeleteSettingIcon with a
 * question and the mutation.
 */
import { faLock } from '@fortawesome/free-solid-svg-icons/faLock'
import { faRightToBracket } from '@fortawesome/free-solid-svg-icons/faRightToBracket'
import { Icon } from 'kits/icons/iconIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { settingName } from '~/_components/TypeSettings/settingName'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { useTranslate } from '~/_translate/useTranslate'
import { useDeleteAuthServer } from '~/graphql/hooks/settings/mutations/useDeleteAuthServer'
import type { AuthSettingRecord } from '~/graphql/hooks/settings/query/useExternalSyncSettings'
import { DeleteSettingIcon } from './DeleteSettingIcon'
import { EditSettingIcon } from './EditSettingIcon'
import { SettingRow } from './SettingRow'

/** One sign-in server. Only the platform's own people delete it, and nobody a locked one. */
export function AuthSetting({ setting }: { setting: AuthSettingRecord }) {
  const { isAppSupport } = useGetMyUserAdminLevel()
  const { deleteAuthServer } = useDeleteAuthServer({ authServerId: setting.id })
  const { openModal } = useModal()
  const edit = () => openModal(ModalTypes.authServer, { noPadding: true }, { setting })
  // Read up here although only a locked row uses it, since a hook may not be called under a
  // condition.
  const locked = useTranslate({ id: 'locked' })
  const name = settingName(setting, 'Auth server')
  // A missing count is taken as 0, which gives "0 users" and a row not in use; 3 gives "3 users"
  // and one in use.
  const userCount = setting.userCount ?? 0
  return (
    <SettingRow
      icon={faRightToBracket}
      name={name}
      isInUse={userCount > 0}
      about={`${userCount} users`}
      actions={
        setting.locked ? (
          <Icon icon={faLock} label={locked} />
        ) : (
          isAppSupport && (
            <>
              <EditSettingIcon name={name} onClick={edit} />
              <DeleteSettingIcon
                name={name}
                question="You are about to delete this Auth Server. Are you sure?"
                onDelete={deleteAuthServer}
              />
            </>
          )
        )
      }
    />
  )
}
