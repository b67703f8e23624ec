/*
 * Draws the shared control for microphone and camera: a toggle and, while the device is on, a
 * chevron that opens a menu of devices. It keeps no state of its own; the caller passes in the
 * device's state, icon and tooltip and carries out the toggle. The menu's items and label travel
 * as `given` through ButtonWithMenu to both the chevron and the menu.
 */
import { faChevronUp } from '@fortawesome/free-solid-svg-icons/faChevronUp'
import { Button } from 'kits/buttons/buttonIndex'
import { Tooltip } from 'kits/content/Tooltip'
import { Icon, type IconDefinition } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { ButtonWithMenu, type MenuButtonProps, type OpenMenuProps } from '~/_components/Buttons/ButtonWithMenu'
import { ActionMenu, type ActionMenuItem } from '~/_components/Menus/ActionMenu'
import type { DeviceState } from './useDeviceToggle'

const Group = styled('div')(({ theme: { color } }) => ({
  display: 'flex',
  alignItems: 'center',
  border: `1px solid ${color.neutral[300]}`,
  borderRadius: 6,
}))
/**
 * The hover ground is limited to devices that can hover, as touch screens may keep a hover style
 * after a tap.
 */
const Toggle = styled('button')(({ theme: { color } }) => ({
  width: '3rem',
  height: '3rem',
  padding: 0,
  border: 0,
  borderRadius: 5,
  background: 'none',
  color: 'inherit',
  cursor: 'pointer',
  transition: 'background-color 150ms, color 150ms, opacity 150ms',
  '&[data-on]': { background: color.primary, color: color.primaryText },
  '&[aria-disabled=true]': { opacity: 0.6, cursor: 'default' },
  '@media (hover: hover)': { '&:hover:not([data-on])': { background: color.neutral[100] } },
}))

/**
 * Both the chevron and the menu receive these. Only the chevron uses menuLabel; DeviceMenu takes
 * it out before it spreads the remaining props into ActionMenu.
 */
interface Given {
  items: ActionMenuItem[]
  menuLabel: string
}

const MenuButton = ({ active, onClick, menuLabel }: MenuButtonProps & Given) => (
  <Button
    tertiary
    center
    width="2.5rem"
    rightIcon={faChevronUp}
    aria-label={menuLabel}
    aria-haspopup="menu"
    aria-expanded={active}
    active={active}
    onClick={onClick}
  />
)
/** Above its button, which stands at the lower edge of the window. */
const DeviceMenu = ({ items, menuLabel: _, ...menu }: OpenMenuProps & Given) => (
  <ActionMenu
    items={items}
    anchorOrigin={{ vertical: 'top', horizontal: 'left' }}
    transformOrigin={{ vertical: 'bottom', horizontal: 'left' }}
    {...menu}
  />
)

interface DeviceButtonProps extends Given {
  /**
   * Strings, not booleans: 'false' is truthy, so compare and don't test it directly.
   */
  deviceStarted: DeviceState
  /**
   * Is called on clicks during 'starting' and 'stopping' as well, since aria-disabled doesn't
   * block them. The handler must ignore those, as the one from useDeviceToggle does.
   */
  onToggle: () => void
  icon: IconDefinition
  tooltipTitle: string
}

/** Switches a device on and off, and while it is on, offers others of its kind. */
export function DeviceButton({ deviceStarted, onToggle, icon, tooltipTitle, ...given }: DeviceButtonProps) {
  // True for 'true' alone, so the menu goes away as soon as stopping begins and comes back only
  // once starting has succeeded.
  const isOn = deviceStarted === 'true'
  return (
    <Group>
      <Tooltip title={tooltipTitle}>
        <Toggle
          type="button"
          data-on={isOn || undefined}
          // a button that is really disabled would lose the focus and its tooltip
          aria-disabled={!isOn && deviceStarted !== 'false'}
          onClick={onToggle}
        >
          <Icon icon={icon} />
        </Toggle>
      </Tooltip>
      {isOn && <ButtonWithMenu ButtonElement={MenuButton} MenuElement={DeviceMenu} given={given} />}
    </Group>
  )
}
