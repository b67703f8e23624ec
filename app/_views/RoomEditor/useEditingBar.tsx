import { faFloppyDisk } from '@fortawesome/free-solid-svg-icons/faFloppyDisk'
import { useFloatingBar } from '~/_components/FloatingActionIndicator'
import { Translate } from '~/_translate/Translate'

interface EditingBarOptions {
  onCancel: () => void
  onSave: () => void
  /** Without it, cancelling is all that is offered. */
  isSavable: boolean
  isSaving: boolean
  /** It's too late to cancel. */
  isSent: boolean
}

/** While the element is drawn, the floating bar says that the room is being edited, and offers the ways out. */
export function useEditingBar({ isSavable, isSaving, isSent, onCancel, onSave }: EditingBarOptions) {
  const cancel = {
    id: 'cancelEdit',
    label: <Translate id="cancel" />,
    extraButtonProps: { secondary: true, disabled: isSent },
    onClick: onCancel,
  }
  const save = {
    id: 'save',
    label: <Translate id="save" />,
    icon: isSaving ? undefined : faFloppyDisk, // the spinner takes its place, and moves nothing
    extraButtonProps: { loading: isSaving },
    onClick: onSave,
  }
  useFloatingBar({ labelId: 'edit_room_mode', actions: isSavable ? [cancel, save] : [cancel] })
}
