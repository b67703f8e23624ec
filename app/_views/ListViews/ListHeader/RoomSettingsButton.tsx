/*
 * Draws a cog that switches the open room's view, held in the room editor context, over to editing
 * the settings; it draws nothing for anyone but the owner, or while a view other than the plain
 * one is showing.
 */
import { faCog } from '@fortawesome/free-solid-svg-icons/faCog'
import { Button } from 'kits/buttons/buttonIndex'
import { useRoomEditorContext, ViewTypes } from '~/_components/Room/OpenRoom/RoomEditorContext'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { useTranslate } from '~/_translate/useTranslate'

/** Has those who may change the open room do so in place. */
export function RoomSettingsButton() {
  const { currentView, setCurrentView, isRoomOwner } = useRoomEditorContext()
  const label = useTranslate({ id: 'room_settings', defaultText: 'Room settings' })
  // Stands below the hooks, as React needs the same hooks to run on each render.
  if (!isRoomOwner || currentView !== ViewTypes.view) return null
  return (
    <ShowHideWrapper id="edit-room-button">
      <Button
        tertiary
        width="2.5rem"
        rightIcon={faCog}
        title={label}
        aria-label={label}
        onClick={() => setCurrentView(ViewTypes.editSettings)}
      />
    </ShowHideWrapper>
  )
}
