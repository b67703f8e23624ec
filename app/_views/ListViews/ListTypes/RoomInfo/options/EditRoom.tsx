/*
 * Renders the option that switches the room editor to its settings view, wrapped under the same
 * `ShowHideWrapper` id as the inline edit button.
 */
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { useRoomEditorContext, ViewTypes } from '~/_views/RoomEditor/Context/RoomEditorContext'
import { OptionButton } from './OptionButton'
import type { OptionProps } from './OptionProps'

export function EditRoom({ label, icon }: OptionProps) {
  const { setCurrentView } = useRoomEditorContext()
  return (
    <ShowHideWrapper id="edit-room-button">
      <OptionButton label={label} icon={icon} onClick={() => setCurrentView(ViewTypes.editSettings)} />
    </ShowHideWrapper>
  )
}
