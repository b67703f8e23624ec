/*
 * Offers the actions on a mini app as buttons that each open a dialog. MiniAppAction does the
 * common work, and the exported components only choose phrase, dialog, icon and behaviour. The
 * dialog gets the app, the account and an onSuccess; when it calls that, a message shows and
 * onChanged has the page read again what has changed. The buttons hold no state, so the app that a
 * dialog receives is the one from the latest render before the press.
 */
import { faBox } from '@fortawesome/free-solid-svg-icons/faBox'
import { faDatabase } from '@fortawesome/free-solid-svg-icons/faDatabase'
import { faLink } from '@fortawesome/free-solid-svg-icons/faLink'
import { faRocket } from '@fortawesome/free-solid-svg-icons/faRocket'
import { faTabletScreenButton } from '@fortawesome/free-solid-svg-icons/faTabletScreenButton'
import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { faUsers } from '@fortawesome/free-solid-svg-icons/faUsers'
import { Button, type ButtonProps } from 'kits/buttons/buttonIndex'
import { useSnackbar } from 'kits/toasts/toastIndex'
import type { MiniAppDialogProps } from '~/_components/Modals/modalBodies/MiniApps/MiniAppDialogProps'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'

/**
 * Taken from the props of the dialogs, so that both sides keep the same types for app and account.
 */
interface ActionProps extends Pick<MiniAppDialogProps, 'app' | 'accountId'> {
  /** Has the page read anew what has changed. */
  onChanged: () => void
}

interface MiniAppActionProps extends ActionProps, Pick<ButtonProps, 'secondary' | 'rightIcon'> {
  /** The phrase of the button, and of the dialog that it opens. */
  id: string
  /**
   * The key in ModalTypes, not its value; it is looked up at the press.
   */
  modal: keyof typeof ModalTypes
  /** Only the buttons of the dialog close it. */
  permanent?: boolean
  /** The phrase that tells of success. */
  successId?: string
}

function MiniAppAction({
  id,
  modal,
  permanent,
  successId = '',
  app,
  accountId,
  onChanged,
  secondary,
  rightIcon,
}: MiniAppActionProps) {
  const { openModal } = useModal()
  const { enqueueSnackbar } = useSnackbar()
  const text = <Translate id={id} />
  // The message is queued before the read begins, so success is told even if the read fails.
  const onSuccess = () => {
    enqueueSnackbar(<Translate id={successId} />)
    onChanged()
  }
  // A button is either secondary, or tertiary with a border, never both. The phrase of the button
  // is also the title of the dialog.
  return (
    <Button
      secondary={secondary}
      tertiary={!secondary}
      withBorder={!secondary}
      width="fit-content"
      text={text}
      rightIcon={rightIcon}
      onClick={() =>
        openModal(ModalTypes[modal], { title: text, width: '25.5rem', permanent }, { app, accountId, onSuccess })
      }
    />
  )
}

/**
 * Not permanent, so the dialog can be left with Escape while a request is still running.
 */
export const Deploy = (props: ActionProps) => (
  <MiniAppAction
    {...props}
    id="deploy_miniapp"
    modal="miniappDeploy"
    rightIcon={faRocket}
    successId="miniapp_containers_updated"
  />
)

/**
 * Asks whether the key is there, not whether it has a value: with null the button shows as well.
 * Without metadata the empty object stands in, and the result is false, which renders nothing.
 */
export const DatabaseCredentials = (props: ActionProps) =>
  'mysql_database_info' in (props.app.metadata ?? {}) && (
    <MiniAppAction {...props} id="database_credentials" modal="miniappDatabaseCredentials" rightIcon={faDatabase} />
  )

/**
 * No success phrase is given here, nor for the database credentials.
 */
export const DockerDetails = (props: ActionProps) => (
  <MiniAppAction {...props} id="docker_details" modal="miniappDockerDetails" rightIcon={faBox} />
)

/**
 * Permanent, as are the endpoint, the groups and the deletion below: a stray key or a click
 * outside doesn't close the dialog.
 */
export const DisplayDetails = (props: ActionProps) => (
  <MiniAppAction
    {...props}
    id="display_details"
    modal="miniappDisplayDetails"
    permanent
    rightIcon={faTabletScreenButton}
    successId="miniapp_display_details_updated"
  />
)

export const Endpoint = (props: ActionProps) => (
  <MiniAppAction
    {...props}
    id="set_endpoint"
    modal="miniappSetEndpoint"
    permanent
    rightIcon={faLink}
    successId="miniapp_endpoint_set"
  />
)

/**
 * The dialog gets the app as it was when the button was pressed, so its groups may have changed by
 * the time they are confirmed.
 */
export const GroupPermissions = (props: ActionProps) => (
  <MiniAppAction
    {...props}
    id="group_permissions"
    modal="miniappSetGroups"
    permanent
    rightIcon={faUsers}
    successId="miniapp_groups_permissions_set"
  />
)

/**
 * The one action with the secondary look. Its onChanged comes from FooterActions as onDeleted, so
 * after a success the list is read and not the app.
 */
export const DeleteMiniapp = (props: ActionProps) => (
  <MiniAppAction
    {...props}
    id="delete_miniapp"
    modal="miniappDelete"
    permanent
    secondary
    rightIcon={faTrash}
    successId="miniapp_deleted_successfully"
  />
)
