/*
 * Shows a room's owner a small pencil button beside a section, which hands that section to the
 * room editor's `onScrollToSection`; for others it renders nothing.
 */
import { faPencil } from '@fortawesome/free-solid-svg-icons/faPencil'
import { Button } from 'kits/buttons/buttonIndex'
import { useId } from 'react'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { useTranslate } from '~/_translate/useTranslate'
import { type RoomEditorSection, useRoomEditorContext } from '~/_views/RoomEditor/Context/RoomEditorContext'

interface InlineEditRoomButtonProps {
  /**
   * Passed unchanged to `onScrollToSection` on a click.
   */
  sectionToEdit: RoomEditorSection
  /** The id of the section's heading. */
  labelledBy: string
}

/** Leads owners from what they read of the room to where they change it. */
export function InlineEditRoomButton({ sectionToEdit, labelledBy }: InlineEditRoomButtonProps) {
  const { isRoomOwner, onScrollToSection } = useRoomEditorContext()
  // The button names itself by this id and then the heading's: `aria-labelledby` outranks
  // `aria-label`, but the reference to itself reads that label. With a heading "Rules" the name
  // becomes "Edit Rules", which tells several such buttons apart.
  const id = useId()
  const label = useTranslate({ id: 'edit', defaultText: 'Edit' })
  // Must stay below the hooks, which have to run in the same order whether or not the member owns
  // the room.
  if (!isRoomOwner) return null
  return (
    <ShowHideWrapper id="edit-room-button">
      <Button
        id={id}
        type="button"
        secondary
        width="2.5rem"
        style={{ padding: 0 }}
        leftIcon={faPencil}
        title={label}
        aria-label={label}
        aria-labelledby={`${id} ${labelledBy}`}
        onClick={() => onScrollToSection(sectionToEdit)}
      />
    </ShowHideWrapper>
  )
}
