/*
 * Opens the password dialog for a member and sends nothing itself. The dialog is told whose
 * password it is by `userId`, so the same button serves members and administrators.
 */
import { faKey } from '@fortawesome/free-solid-svg-icons/faKey'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { AccountButton } from './AccountButton'
import type { MemberProps } from './MemberProps'

export function PasswordResetButton({ user }: MemberProps) {
  const { openModal } = useModal()
  const title = <Translate id="password_reset" />
  const open = () => openModal(ModalTypes.passwordReset, { title }, { userId: user.id })
  return <AccountButton label="password_reset" icon={faKey} onClick={open} />
}
