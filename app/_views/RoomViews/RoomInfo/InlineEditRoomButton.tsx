import { faPencil } from '@fortawesome/free-solid-svg-icons/faPencil'
import { Button } from 'kits/buttons/buttonIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useId } from 'react'
import { type RoomEditorSection, useRoomEditorContext } from '~/_components/Room/OpenRoom/RoomEditorContext'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { useTranslate } from '~/_translate/useTranslate'

/** A small square that can be hit as well as any other button. */
const Square = styled(Button)({
  margin: '-0.25rem -0.375rem -0.25rem 0',
  padding: 0,
  border: '0.375rem solid transparent',
  borderRadius: '0.75rem',
  backgroundClip: 'padding-box',
  boxShadow: 'none',
  '& .icon': { width: '1.75rem', minWidth: '1.75rem', height: '1.75rem', fontSize: '0.875rem' },
})

interface InlineEditRoomButtonProps {
  sectionToEdit: RoomEditorSection
  /** The id of the section's heading. */
  labelledBy: string
}

/** Leads owners from what they read of the room to where they change it. */
export function InlineEditRoomButton({ sectionToEdit, labelledBy }: InlineEditRoomButtonProps) {
  const { isRoomOwner, onScrollToSection } = useRoomEditorContext()
  const id = useId()
  const label = useTranslate({ id: 'edit', defaultText: 'Edit' })
  if (!isRoomOwner) return null
  return (
    <ShowHideWrapper id="edit-room-button">
      <Square
        id={id}
        type="button"
        secondary
        width="2.5rem"
        leftIcon={faPencil}
        title={label}
        aria-label={label}
        aria-labelledby={`${id} ${labelledBy}`}
        onClick={() => onScrollToSection(sectionToEdit)}
      />
    </ShowHideWrapper>
  )
}
