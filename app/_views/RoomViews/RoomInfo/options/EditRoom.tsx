import { useRoomEditorContext, ViewTypes } from '~/_components/Room/OpenRoom/RoomEditorContext'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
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
