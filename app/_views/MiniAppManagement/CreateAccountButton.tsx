/*
 * Opens the dialog that creates an account and hands it the setter of the shared selection, so
 * that the dialog can select an account for the whole screen without this button taking part. It
 * has to stand under MiniAppManagementProvider, because useMiniAppContext is destructured without
 * a check.
 */
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { useMiniAppContext } from './MiniAppContext'

export function CreateAccountButton() {
  const { setSelectedAccount } = useMiniAppContext()
  const { openModal } = useModal()
  return (
    <Button
      tertiary
      withBorder
      width="fit-content"
      text={<Translate id="create_account" />}
      rightIcon={faPlus}
      onClick={() =>
        openModal(
          ModalTypes.createMiniAppAccount,
          { title: <Translate id="create_new_account" />, width: '25.5rem', permanent: true },
          { onUpdateSelectedAccount: setSelectedAccount },
        )
      }
    />
  )
}
