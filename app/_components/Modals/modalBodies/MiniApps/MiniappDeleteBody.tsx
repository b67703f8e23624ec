/*
 * Asks for confirmation by the app's name, then deletes the mini app. The confirm button runs the
 * mutation through useAction, which supplies the loading state and the error shown beside the
 * buttons.
 */
import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { Button } from 'kits/buttons/buttonIndex'
import { useEnclosingModal } from 'kits/editor/modals/modalIndex'
import { TextBody } from 'kits/settings-theme/themeIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { Translate } from '~/_translate/Translate'
import { useDeleteMiniApp } from '~/graphql/hooks/miniApps/mutations/useDeleteMiniApp'
import { CloseButton, DialogFields } from './dialogParts'
import type { MiniAppDialogProps } from './MiniAppDialogProps'

export default function MiniappDeleteBody({ app, accountId, onSuccess, closeModal }: MiniAppDialogProps) {
  // onSuccess is handed to the mutation hook as onDeleted, so the click handler only starts the
  // deletion and does not report it.
  const { deleteMiniApp } = useDeleteMiniApp({ onDeleted: onSuccess })
  // closeModal goes to useAction instead of following the press directly, because the error needs
  // this dialog to be shown in.
  const { run, running, error } = useAction({ failure: 'here', close: closeModal })
  return (
    <DialogFields>
      <TextBody as="p" id={useEnclosingModal()?.textId}>
        <Translate id="delete_miniapp_confirm" extraProps={{ name: app.name }} />
      </TextBody>
      <ModalButtons error={error}>
        <CloseButton onClick={closeModal} />
        <Button
          width="fit-content"
          text={<Translate id="confirm" />}
          rightIcon={faTrash}
          loading={running}
          onClick={() => run(() => deleteMiniApp({ accountId, miniAppId: app.id }))}
        />
      </ModalButtons>
    </DialogFields>
  )
}
