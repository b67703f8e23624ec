import { useHistory } from 'kits/router/AppRouter'
import { useSettings } from 'kits/settings-theme/settingsIndex'
import { styled, useTheme } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useEffect, useRef } from 'react'
import { useLocation } from 'react-router'
import { isBusyElsewhere } from '~/_helpers/leadTo'
import { ArrivalNotice } from './ArrivalNotice'
import { useDrawerContext } from './DrawerContext'
import { ringWithin } from './ringWithin'
import { focusOpened } from './SplitPane'

/** Where the link past the menu leads. */
export const MAIN_ID = 'main'

const StyledMainContainer = styled('main')(({ theme, theme: { color, dimensions, mediaBreakpoints } }) => ({
  position: 'fixed',
  boxSizing: 'border-box',
  height: `calc(100% - ${dimensions.headerHeight})`,
  marginTop: dimensions.headerHeight,
  background: color.neutral[50],
  color: color.neutral[600],
  ...ringWithin(theme),
  transition: 'width 0.25s ease, left 0.25s ease',
  // On tablets the buttons of administrators stand below it, on phones over the open menu, else over the one beside it.
  '&[data-is-alone]': { paddingBottom: 'var(--admin-buttons-height, 0)' },
  // The bar of a previewed look covers no screen's buttons: it stands below, and on phones its label above.
  '&[data-is-preview]': {
    paddingBottom: '3.5rem',
    [`@media ${mediaBreakpoints.mobile}`]: { borderTop: '3rem solid transparent' },
  },
}))

const isInDialog = () => !!document.activeElement?.closest('[role=dialog]')

/**
 * A screen that goes may take the focus with it, as does a notice that has led to the next one. A phone's menu would give it
 * back to the header, and a dialog to its opener, as when a room was created there or a post published: the keyboard goes on
 * in the next screen, not at the top of the page.
 */
function useFocusKept(isMenuOpen: boolean) {
  const history = useHistory()
  const { pathname, key } = useLocation()
  const main = useRef<HTMLElement>(null)
  const shown = useRef({ pathname, key, isMenuOpen })
  const isFromDialog = useRef(false)
  useEffect(
    () =>
      history.listen(({ action }) => {
        isFromDialog.current = action === 'PUSH' && isInDialog()
      }),
    [history],
  )
  useEffect(() => {
    const before = shown.current
    shown.current = { pathname, key, isMenuOpen }
    // a dialog may lead to what is open already
    if (before.key === key || (before.pathname === pathname && !isFromDialog.current)) return
    const { activeElement } = document
    const isGivenBack = isFromDialog.current
      ? !isInDialog() && !isBusyElsewhere()
      : before.isMenuOpen && activeElement?.closest('header')
    const isGoing = activeElement === document.body || activeElement?.closest('.toast-container')
    if (isGivenBack || isGoing) focusOpened(pathname)
  }, [pathname, key, isMenuOpen])
  return main
}

/** The place of the screens, beside the sidebar. */
export function MainContainer({ children }: { children: ReactNode }) {
  const { unlockedSidebarWidth } = useTheme().dimensions
  const { sidebarWidth: left, isSidebarLocked, isSidebarOpen, isMobile, isTablet } = useDrawerContext()!
  // An unlocked sidebar that widens under the pointer pushes the screen aside instead of laying it out anew.
  const taken = isSidebarLocked || isMobile || isTablet ? left : unlockedSidebarWidth
  return (
    <>
      <StyledMainContainer
        ref={useFocusKept(isSidebarOpen)}
        id={MAIN_ID}
        tabIndex={-1}
        data-is-alone={isTablet || undefined}
        data-is-preview={useSettings().isPreview || undefined}
        style={{ left, width: `calc(100% - ${taken}px)` }}
      >
        {children}
      </StyledMainContainer>
      <ArrivalNotice />
    </>
  )
}
