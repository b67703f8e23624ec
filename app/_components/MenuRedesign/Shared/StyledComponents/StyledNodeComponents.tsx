import { faPen } from '@fortawesome/free-solid-svg-icons/faPen'
import { Icon, type IconDefinition } from 'kits/icons/iconIndex'
import type { MouseEvent, ReactNode } from 'react'

/** An icon of a row; larger where there are no labels. */
export const StyledIcon = ({ icon }: { icon: IconDefinition }) => <Icon icon={icon} className="menu-icon" />

/** The highlight behind a row. */
export const StyledBackground = () => <span className="menu-background" />

/** The place of an edit button, at the right end of a row. */
export const StyledEditItemIconContainer = ({ children }: { children: ReactNode }) => (
  <span className="editItemIcon">{children}</span>
)

interface StyledEditIconProps {
  label: string
  tabIndex: 0 | -1
  onClick: (event: MouseEvent) => void
}

export const StyledEditIcon = (props: StyledEditIconProps) => (
  <StyledEditItemIconContainer>
    <Icon icon={faPen} {...props} />
  </StyledEditItemIconContainer>
)
