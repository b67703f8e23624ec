import { T6 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

interface StyledContainerProps {
  isSelected?: boolean
  /** The label: it may be cut off, or not shown at all. */
  title: string
  children: ReactNode
}

/** The row of a link. Within it, "favoriteIcon" and "editItemIcon" show under the pointer and for the keyboard. */
export const StyledContainer = ({ isSelected = false, ...rest }: StyledContainerProps) => (
  <div className={isSelected ? 'menu-row menu-link selected' : 'menu-row menu-link'} {...rest} />
)

/** Icon and label. Clicks go through to the row's control. */
export const StyledInnerContainer = ({ children }: { children: ReactNode }) => (
  <span className="menu-inner">{children}</span>
)

/** A text that ends with an ellipsis where it has no room. */
export const StyledLabel = ({ children, as: Text = T6 }: { children: ReactNode; as?: typeof T6 }) => (
  <Text className="menu-label">{children}</Text>
)
