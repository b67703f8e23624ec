/*
 * Shows application administrators a button that opens the modal for giving a badge, and shows
 * others nothing. The member's id goes along to the modal, and one title serves both the button
 * and the modal.
 */
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { Translate } from '~/_translate/Translate'

/** For those who may give badges. */
export function AddBadgeButton({ userId }: { userId: number }) {
  const { isAppAdmin } = useGetMyUserAdminLevel()
  const { openModal } = useModal()
  if (!isAppAdmin) return null
  const title = <Translate id="add_badge" />
  return (
    <Button
      tertiary
      withBorder
      width="fit-content"
      style={{ alignSelf: 'flex-end' }}
      text={title}
      rightIcon={faPlus}
      onClick={() => openModal(ModalTypes.addBadgeToUser, { title }, { userId })}
    />
  )
}
