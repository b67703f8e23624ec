import { faTrashCan } from '@fortawesome/free-solid-svg-icons/faTrashCan'
import { Icon } from 'kits/icons/iconIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { type PluginDetails, useDeletePlugin } from '~/graphql/hooks/plugins/pluginsHooksIndex'

interface DeletePluginIconProps {
  plugin: PluginDetails
  onDeleted?: () => void
}

/** The question stays until the server has answered, with the reason when it refuses. */
export function DeletePluginIcon({ plugin: { id, label, type }, onDeleted }: DeletePluginIconProps) {
  const { deletePlugin } = useDeletePlugin({ pluginId: id, onDeleted })
  const { openModal } = useModal()
  const name = `${useTranslate({ id: 'delete' })}: ${label || type}`
  const ask = () =>
    openModal(
      ModalTypes.confirmAction,
      { title: name },
      {
        message: <Translate id="delete_plugin_confirm_message" />,
        confirmButtonText: <Translate id="delete" />,
        confirmAction: deletePlugin,
      },
    )
  return <Icon icon={faTrashCan} label={name} onClick={ask} />
}
