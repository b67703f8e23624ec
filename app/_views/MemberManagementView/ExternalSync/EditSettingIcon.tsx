import { faPencil } from '@fortawesome/free-solid-svg-icons/faPencil'
import { Icon } from 'kits/icons/iconIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useTranslate } from '~/_translate/useTranslate'
import type { AuthSettingRecord, SyncSettingRecord } from '~/graphql/hooks/settings/query/useExternalSyncSettings'

interface EditSettingIconProps {
  name: string
  modal: 'externalSync' | 'authServer'
  setting: AuthSettingRecord | SyncSettingRecord
}

/** Seen once the pointer or the keyboard is at its row. */
export function EditSettingIcon({ name, modal, setting }: EditSettingIconProps) {
  const { openModal } = useModal()
  const label = `${useTranslate({ id: 'edit' })}: ${name}`
  return (
    <Icon
      icon={faPencil}
      className="edit-setting"
      label={label}
      onClick={() => openModal(ModalTypes[modal], { noPadding: true }, { setting })}
    />
  )
}
