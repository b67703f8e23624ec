import { faPencil } from '@fortawesome/free-solid-svg-icons/faPencil'
import { Icon } from 'kits/icons/iconIndex'
import { useTranslate } from '~/_translate/useTranslate'

/** Seen once the pointer or the keyboard is at its row. */
export function EditSettingIcon({ name, onClick }: { name: string; onClick: () => unknown }) {
  const label = `${useTranslate({ id: 'edit' })}: ${name}`
  return <Icon icon={faPencil} className="edit-setting" label={label} onClick={onClick} />
}
