import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { Button } from 'kits/buttons/buttonIndex'
import { useModalAction } from 'kits/editor/modals/modalIndex'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { TextBody } from 'kits/settings-theme/themeIndex'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { Translate } from '~/_translate/Translate'
import { useDeleteMiniApp } from '~/graphql/hooks/miniApps/mutations/useDeleteMiniApp'
import { CloseButton, DialogFields } from './dialogParts'
import type { MiniAppDialogProps } from './MiniAppDialogProps'

export default function MiniappDeleteBody({ app, accountId, onSuccess, closeModal }: MiniAppDialogProps) {
  const { deleteMiniApp } = useDeleteMiniApp()
  const { run, running, error } = useModalAction(closeModal)
  const remove = async () => {
    await deleteMiniApp({ accountId, miniAppId: app.id })
    onSuccess()
  }
  return (
    <DialogFields>
      <TextBody as="p">
        <Translate id="delete_miniapp_confirm" extraProps={{ name: app.name }} />
      </TextBody>
      {error && <ErrorMessageBox>{error}</ErrorMessageBox>}
      <ModalButtons>
        <CloseButton onClick={closeModal} />
        <Button
          type="button"
          width="fit-content"
          text={<Translate id="confirm" />}
          rightIcon={faTrash}
          loading={!!running}
          onClick={() => void run('delete', remove)}
        />
      </ModalButtons>
    </DialogFields>
  )
}
