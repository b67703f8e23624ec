import { useSettings } from 'kits/settings-theme/settingsIndex'
import { styled, useTheme } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useEffect, useRef } from 'react'
import { useLocation } from 'react-router'
import { useDrawerContext } from './DrawerContext'

/** Where the link past the menu leads. */
export const MAIN_ID = 'main'

const StyledMainContainer = styled('main')(({ theme: { color, dimensions, mediaBreakpoints } }) => ({
  position: 'fixed',
  boxSizing: 'border-box',
  height: `calc(100% - ${dimensions.headerHeight})`,
  marginTop: dimensions.headerHeight,
  background: color.neutral[50],
  color: color.neutral[600],
  outline: 0,
  transition: 'width 0.25s ease, left 0.25s ease',
  // On tablets the buttons of administrators stand below it, on phones over the open menu, else over the one beside it.
  '&[data-is-alone]': { paddingBottom: 'var(--admin-buttons-height, 0)' },
  // The bar of a previewed look covers no screen's buttons: it stands below, and on phones its label above.
  '&[data-is-preview]': {
    paddingBottom: '3.5rem',
    [`@media ${mediaBreakpoints.mobile}`]: { borderTop: '3rem solid transparent' },
  },
}))

/** A screen that goes may take the focus with it: the keyboard then goes on in the next one, not at the top of the page. */
function useFocusKept() {
  const { pathname } = useLocation()
  const main = useRef<HTMLElement>(null)
  const shownPath = useRef(pathname)
  useEffect(() => {
    const isNew = shownPath.current !== pathname
    shownPath.current = pathname
    if (isNew && document.activeElement === document.body) main.current!.focus({ preventScroll: true })
  }, [pathname])
  return main
}

/** The place of the screens, beside the sidebar. */
export function MainContainer({ children }: { children: ReactNode }) {
  const { unlockedSidebarWidth } = useTheme().dimensions
  const { sidebarWidth: left, isSidebarLocked, isMobile, isTablet } = useDrawerContext()!
  // An unlocked sidebar that widens under the pointer pushes the screen aside instead of laying it out anew.
  const taken = isSidebarLocked || isMobile || isTablet ? left : unlockedSidebarWidth
  return (
    <StyledMainContainer
      ref={useFocusKept()}
      id={MAIN_ID}
      tabIndex={-1}
      data-is-alone={isTablet || undefined}
      data-is-preview={useSettings().isPreview || undefined}
      style={{ left, width: `calc(100% - ${taken}px)` }}
    >
      {children}
    </StyledMainContainer>
  )
}
