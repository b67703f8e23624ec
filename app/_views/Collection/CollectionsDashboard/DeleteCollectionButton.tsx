/*
 * Puts a trash icon on a collection and deletes only after a confirmation. A click opens a dialog
 * that names the collection, and the dialog's confirm action starts the deletion. `onDeleted` goes
 * to the deletion hook, not to the dialog, so closing the question doesn't call it from here.
 */
import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { Icon } from 'kits/icons/iconIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useDeleteCollection } from '~/graphql/hooks/collections/collectionsHooksIndex'
import { type Collection, storedIdOf } from './collectionValues'

interface DeleteCollectionButtonProps {
  collection: Collection
  onDeleted: () => void
}

/** The question stays until the server has answered, with the reason when it refuses. */
export function DeleteCollectionButton({ collection: { id, value }, onDeleted }: DeleteCollectionButtonProps) {
  // `||` also replaces an empty name, which `??` would leave as a gap in the label and the
  // question.
  const name = value || 'this collection'
  const { deleteCollection } = useDeleteCollection({ onDeleted })
  const { openModal } = useModal()
  const label = `${useTranslate({ id: 'delete' })}: ${name}`
  const ask = () =>
    openModal(ModalTypes.confirmAction, undefined, {
      message: <Translate id="delete_collection_confirmation" extraProps={{ collection: name }} />,
      confirmButtonText: <Translate id="delete" />,
      // The `!` relies on a stored id: the random text id of a new collection makes `storedIdOf`
      // return undefined.
      confirmAction: () => deleteCollection({ collectionId: storedIdOf(id)! }),
    })
  return <Icon icon={faTrash} label={label} onClick={ask} />
}
