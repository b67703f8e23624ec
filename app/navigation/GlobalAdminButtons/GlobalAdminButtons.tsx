/*
 * Works out from the user, the settings and the width of the window which tools a person may use,
 * and draws nothing if there are none. The state of the drawer decides only how the row looks: its
 * colours over the menu and the width it is cut to while unused. ROOM is mounted with the row, so
 * the variable for its height exists only while there are buttons.
 */
import { faPalette } from '@fortawesome/free-solid-svg-icons/faPalette'
import GlobalStyles from '@mui/material/GlobalStyles'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import type { CSSProperties } from 'react'
import { sidebarColors } from '~/_components/MenuRedesign/Shared/sidebarColors'
import { useTranslate } from '~/_translate/useTranslate'
import { mayKeepCache } from '~/graphql/client/persistor'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { AdminLevel } from '~/types/typesIndex'
import { useDrawerContext } from '../DrawerContext'
import { useEditThemeContext } from '../EditThemeContext'
import { StyledOuterContainer } from '../HeaderNav/styledComponents'
import { ADMIN_BUTTON_SIZE, AdminButton, QUIET } from './AdminButton'
import { AppSyncActiveButton } from './AppSyncActiveButton'
import { CacheButtons } from './CacheButtons'

/** The menu ends above the buttons; without one, the screen does. */
const ROOM = { ':root': { '--admin-buttons-height': `${ADMIN_BUTTON_SIZE + 1}rem` } }

/** Until it is used it shows plain icons, and beside a narrow menu the first alone. */
const Row = styled(StyledOuterContainer)(({ theme: { color, zIndex } }) => ({
  color: color.neutral[400],
  zIndex: zIndex.modal - 1, // dialogs and calls have buttons of their own in that corner
  '&.over-menu': { ...sidebarColors(color), color: 'var(--menu-icon)' },
  '&:not(:hover, :has(:focus-visible))': {
    maxWidth: 'calc(var(--menu-width) - 0.5rem)',
    overflow: 'hidden',
    [`& .${QUIET}`]: { backgroundColor: 'transparent', '& .icon': { color: 'inherit' } },
  },
}))

/** In a corner of the frame, for the few who look after a tenant. */
export function GlobalAdminButtons() {
  // Until the user has loaded both are undefined, which fails the comparisons below and hides what
  // depends on them.
  const { adminLevel, username } = useUser().data ?? {}
  const { isDesktop } = useMobileDesktopMedia()
  // Outside the frame there is no drawer context; the row then counts as having no menu beneath
  // it.
  const { sidebarWidth, isSidebarOpen } = useDrawerContext() ?? {}
  const { mode, toggleMode } = useEditThemeContext()!
  const editTheme = useTranslate({ id: 'edit_theme', defaultText: 'Edit theme' })
  const mayEditTheme = adminLevel === AdminLevel.super && isDesktop
  const { appSyncAvailable } = useAppSettings().graphql_settings ?? {}
  const maySwitchAppSync = appSyncAvailable && username?.toLowerCase() === 'appsupport'
  // Stands after all hooks, whose number must not change between renders.
  if (!mayEditTheme && !maySwitchAppSync && !mayKeepCache()) return null
  // A menu of 52 px leaves the unused row 52 px less 0.5rem, which is 44 px at 16 px per rem:
  // enough for one button of 40 px. A sidebarWidth of 0 takes the width of the window instead, so
  // the row is not cut down to one button.
  return (
    <Row
      className={sidebarWidth || isSidebarOpen ? 'over-menu' : undefined}
      style={{ '--menu-width': sidebarWidth ? `${sidebarWidth}px` : '100vw' } as CSSProperties}
    >
      <GlobalStyles styles={ROOM} />
      {mayEditTheme && (
        <AdminButton icon={faPalette} label={editTheme} isSwitch isSelected={mode === 'edit'} onClick={toggleMode} />
      )}
      {maySwitchAppSync && <AppSyncActiveButton />}
      {mayKeepCache() && <CacheButtons />}
    </Row>
  )
}

export default GlobalAdminButtons
