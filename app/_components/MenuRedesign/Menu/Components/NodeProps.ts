import type { MenuItem } from '~/graphql/hooks/menu'

/** What every row of the menu gets, whatever its kind. */
export interface NodeProps {
  item: MenuItem
  isOpen: boolean
  /** The member is where the link leads to. */
  isSelected: boolean
  isFavorite: boolean
  /** There is room for texts. */
  isExpanded: boolean
  tabIndex: 0 | -1
  /** Opens or closes a category. */
  toggle: (id: string) => void
  toggleSidebar: (value?: boolean) => (event: object) => void
}
