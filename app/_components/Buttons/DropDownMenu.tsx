/*
 * Draws a popover of rows from a list of items. `DropDownMenu` hands the items to `MenuRows`
 * together with `drawRow`, which makes a heading of a 'divider' and a pressable row with icon and
 * label of any other item. The anchor, the open state and `onClose` go to the frame and to the
 * rows alike. While the menu stays closed, new items cause no drawing; the render that opens it
 * brings the current ones.
 */
import MenuItem from '@mui/material/MenuItem'
import { Icon, type IconDefinition } from 'kits/icons/iconIndex'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { type ComponentType, memo } from 'react'
import { type DrawRow, type MenuRow, MenuRows, MenuRowType } from '~/_components/Menus/MenuRows'
import { PopoverFrame, type PopoverFrameProps } from '~/_components/Menus/PopoverFrame'

export { MenuRowType as DropDownMenuItemType }

export interface DropDownMenuItem extends MenuRow {
  icon?: IconDefinition
  /** Drawn in place of the glyph, but only where `icon` is given too. */
  iconComponent?: ComponentType
  iconInCircle?: boolean
  /** Inverts the row. */
  secondary?: boolean
}

/**
 * The lines need rows that are direct children of a `role=group` element. With two sibling groups
 * of two rows each, the first three rows have a line below them and the fourth has none.
 */
const Frame = styled(PopoverFrame)(({ theme: { color } }) => ({
  '& > .MuiPopover-paper': {
    border: `2px solid ${color.neutral[300]}`,
    borderRadius: 0,
  },
  '& [role=group] > *': { borderBottom: `1px solid ${color.neutral[300]}` },
  '& [role=group]:last-child > :last-child': { borderBottom: 0 },
}))

/**
 * `[data-inverted]` matches by presence, whatever its value. The cast brings back the `component`
 * property, which `styled` drops from the type and `drawRow` needs for its `div`.
 */
const Action = styled(MenuItem)(({ theme: { color } }) => ({
  gap: '0.5rem',
  minHeight: '2.5rem',
  padding: '0.25rem 1rem 0.25rem 0.5rem',
  backgroundColor: color.white,
  whiteSpace: 'normal',
  '&:hover, &.Mui-focusVisible': { backgroundColor: color.neutral[50] },
  '&.Mui-focusVisible': { outlineColor: 'currentColor', outlineOffset: -2 },
  '&[data-inverted]': {
    paddingLeft: '1rem',
    backgroundColor: color.neutral[600],
    color: color.white,
    '&:hover, &.Mui-focusVisible': { backgroundColor: color.neutral[700] },
  },
})) as typeof MenuItem
const Heading = styled(T6)(({ theme: { color } }) => ({
  padding: '0.5rem 1rem 0.5rem 0.5rem',
  background: color.neutral[500],
  color: color.white,
}))
const Circle = styled('span')({
  display: 'flex',
  boxSizing: 'border-box',
  width: '1.6rem',
  height: '1.6rem',
  alignItems: 'center',
  justifyContent: 'center',
  overflow: 'hidden',
  border: '1px solid currentColor',
  borderRadius: '50%',
  '&[data-borderless]': { border: 0 },
  '& > .icon': { fontSize: '0.875rem' },
})

/**
 * Gets the whole item spread into it, and picks what concerns the icon.
 */
function RowIcon({ icon, iconComponent: IconComponent, iconInCircle, secondary }: DropDownMenuItem) {
  if (!icon) return null
  const drawing = IconComponent ? <IconComponent /> : <Icon icon={icon} size={1.6} />
  // React would write `false` out as the text "false", which the selector `[data-borderless]`
  // matches too; `undefined` leaves the attribute out. An inverted row thus keeps the circle's
  // size and clipping but loses its line.
  return iconInCircle ? <Circle data-borderless={secondary || undefined}>{drawing}</Circle> : drawing
}

export interface DropDownMenuProps extends Omit<PopoverFrameProps, 'side' | 'children'> {
  items?: DropDownMenuItem[]
}

/** What is closed stays as it is: nobody sees its rows. */
const isStillClosed = (before: DropDownMenuProps, now: DropDownMenuProps) =>
  !before.open && !now.open && before.keepMounted === now.keepMounted

/** The light menu of icon rows under headings. */
export const DropDownMenu = memo(function DropDownMenu({ items = [], ...popover }: DropDownMenuProps) {
  const { anchorEl, open, onClose } = popover
  const drawRow: DrawRow<DropDownMenuItem> = (item, choose, headingId) =>
    item.type === 'divider' ? (
      <Heading key={item.id} id={headingId} onClick={choose}>
        {item.label}
      </Heading>
    ) : (
      <Action key={item.id} component="div" disableRipple data-inverted={item.secondary || undefined} onClick={choose}>
        <RowIcon {...item} />
        <T6>{item.label}</T6>
      </Action>
    )
  // `DropDownMenuProps` leaves out `side`, so typed callers can't replace this one through the
  // spread.
  return (
    <Frame side="right" {...popover}>
      <MenuRows items={items} drawRow={drawRow} anchorEl={anchorEl} open={open} onClose={onClose} />
    </Frame>
  )
}, isStillClosed)
