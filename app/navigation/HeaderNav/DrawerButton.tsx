/*
 * Opens the right drawer with one type of content, or closes it if that is on show, and tells
 * assistive technology which of the two holds.
 */
import type { IconDefinition } from 'kits/icons/iconIndex'
import { useDrawerContext } from '../DrawerContext'
import type { RightDrawerType } from '../RightDrawerType'
import { IconContainer } from './IconContainer'
import { StyledIcon } from './styledComponents'

interface DrawerButtonProps {
  id: string
  /** What the right drawer shows. */
  type: RightDrawerType
  icon: IconDefinition
  label: string
}

export function DrawerButton({ id, type, icon, label }: DrawerButtonProps) {
  // Needs the DrawerContextProvider above it: outside the context is null, and taking it apart
  // would throw.
  const { isRightDrawerOpen, rightDrawerType, toggleRightDrawer } = useDrawerContext()!
  return (
    <IconContainer id={id}>
      <StyledIcon
        icon={icon}
        label={label}
        aria-expanded={isRightDrawerOpen && rightDrawerType === type}
        onClick={toggleRightDrawer({ type })}
      />
    </IconContainer>
  )
}
