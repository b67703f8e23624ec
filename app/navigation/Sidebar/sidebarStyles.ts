/*
 * Holds the two stacked parts that the column and the drawer share: a top row of fixed height and
 * the menu, which takes the rest.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import { sidebarColors } from '~/_components/MenuRedesign/Shared/sidebarColors'

/**
 * Used for the row and subtracted from the menu's height, so that both together fill exactly 100%.
 */
const TOP_ROW_HEIGHT = '3.4rem'

/** Search field and buttons, above the menu. */
export const StyledTopRow = styled('div')(({ theme: { color, shadow } }) => ({
  ...sidebarColors(color),
  position: 'relative',
  zIndex: 1, // its shadow falls on the menu
  display: 'flex',
  alignItems: 'center',
  gap: '0.5rem',
  boxSizing: 'border-box',
  height: TOP_ROW_HEIGHT,
  padding: '0 0.375rem',
  background: 'var(--menu-background)',
  boxShadow: shadow.medium,
  color: 'var(--menu-icon)',
}))

/**
 * Clips rather than scrolls, so scrolling is left to what is inside. The padding keeps room for
 * the admin buttons where their height is set, and is 0 elsewhere. A tenant's own background goes
 * before the theme's.
 */
export const StyledMenu = styled('div')(({ theme: { color } }) => ({
  boxSizing: 'border-box',
  height: `calc(100% - ${TOP_ROW_HEIGHT})`,
  paddingBottom: 'var(--admin-buttons-height, 0)',
  overflow: 'clip',
  background: color.sidebarCustom?.backgroundColor || color.sidebar,
}))
