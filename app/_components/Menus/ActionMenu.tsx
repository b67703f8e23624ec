import MenuItem from '@mui/material/MenuItem'
import { Switch } from 'kits/form-controls/formControlsIndex'
import { Icon, type IconDefinition } from 'kits/icons/iconIndex'
import { styled, T6, useTheme } from 'kits/settings-theme/themeIndex'
import type { ComponentType } from 'react'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { Menu, type MenuProps } from './Menu'
import { type DrawRow, type MenuRow, MenuRows, MenuRowType } from './MenuRows'

export { MenuRowType as ActionMenuItemType }

export interface ActionMenuItem extends MenuRow {
  /** The tenant's show/hide rules know the row by it. */
  id: string
  icon?: IconDefinition
  /** Drawn in place of the glyph. */
  iconComponent?: ComponentType
  /** A switch is on, or a glyph has the primary colour. */
  active?: boolean
  /** Shows a switch in place of the icon. */
  isToggle?: boolean
}

const Action = styled(MenuItem)(({ theme: { color } }) => ({
  minHeight: '2.5rem',
  padding: '0 1rem 0 0',
  whiteSpace: 'normal',
  '&:hover, &.Mui-focusVisible': { backgroundColor: color.neutral[500] },
  '&.Mui-focusVisible': { outlineOffset: -2 },
  '&:active': { backgroundColor: color.neutral[700] },
})) as typeof MenuItem
const Heading = styled(T6)({ padding: '0.5rem 1rem 0 0.5rem' })
const Inset = styled('span')({ flexShrink: 0, width: '0.5rem' })

function RowIcon({ icon, iconComponent: IconComponent, active = false, isToggle }: ActionMenuItem) {
  const { color } = useTheme()
  if (isToggle)
    return (
      // the row itself is the switch for keys and screen readers
      <span inert>
        <Switch relative checked={active} readOnly />
      </span>
    )
  if (IconComponent) return <IconComponent />
  return icon ? <Icon icon={icon} color={active ? color.primary : color.white} /> : <Inset />
}

export interface ActionMenuProps extends Omit<MenuProps, 'children'> {
  items?: ActionMenuItem[]
}

/** Rows of actions and switches; choosing one closes the menu. */
export function ActionMenu({ items = [], ...menu }: ActionMenuProps) {
  const { anchorEl, open, onClose } = menu
  const drawRow: DrawRow<ActionMenuItem> = (item, choose, headingId) => {
    const { id, type, label, active = false, isToggle } = item
    return (
      <ShowHideWrapper key={id} id={`menu-item-${id}`} variant="inner">
        {type === 'divider' ? (
          <Heading id={headingId} onClick={choose}>
            {label}
          </Heading>
        ) : (
          <Action
            component="div"
            role={isToggle ? 'menuitemcheckbox' : 'menuitem'}
            aria-checked={isToggle ? active : undefined}
            disableRipple
            onClick={choose}
          >
            <RowIcon {...item} />
            <T6 style={{ padding: '0.25rem 0' }}>{label}</T6>
          </Action>
        )}
      </ShowHideWrapper>
    )
  }
  return (
    <Menu {...menu}>
      <MenuRows items={items} drawRow={drawRow} anchorEl={anchorEl} open={open} onClose={onClose} />
    </Menu>
  )
}
