/*
 * Puts the rows of the filter between a notice about a failed reading and the buttons. The state
 * lives in the context around it, and changes have already gone to the caller by the time Confirm
 * is pressed, so Confirm merely closes the dialog. The button that adds a field has to follow the
 * rows directly, as they hand the focus to their next sibling when the last row goes.
 */
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { useCloseEnclosingModal } from 'kits/editor/modals/modalIndex'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { Translate } from '~/_translate/Translate'
import { useProfileFieldFilterContext, withProfileFieldFilterContext } from './ProfileFieldFilterContext'
import { SelectedFields } from './SelectedFields'

/** Narrows a list of members by what stands in their profiles. The list follows while the dialog is still open. */
export const ProfileFieldFilterModalBody = withProfileFieldFilterContext(() => {
  const { selectableFields, failure, onAddField } = useProfileFieldFilterContext()
  // Taken from the surrounding dialog, because the wrapper draws this component without
  // properties.
  const closeModal = useCloseEnclosingModal()
  // Once each field is chosen there is nothing to add, and the button goes until one is free
  // again.
  const isAnyLeft = selectableFields.some(({ disabled }) => !disabled)
  return (
    <BodyColumn style={{ width: '25rem' }}>
      <ReadFailure {...failure} />
      <SelectedFields />
      {isAnyLeft && (
        <Button
          tertiary
          withBorder
          width="fit-content"
          rightIcon={faPlus}
          text={<Translate id="add_filter" />}
          onClick={onAddField}
        />
      )}
      <ModalButtons>
        <Button width="fit-content" text={<Translate id="confirm" />} onClick={closeModal} />
      </ModalButtons>
    </BodyColumn>
  )
})
