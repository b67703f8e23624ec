import SwipeableDrawer from '@mui/material/SwipeableDrawer'
import { fetchAhead } from 'kits/loaders/fetchAhead'
import { useOnChange } from 'kits/react-tools/useOnChange'
import { isIOS } from 'kits/session-native/device'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { styled, useTheme } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useEffect, useLayoutEffect, useState } from 'react'
import { useMenuContext } from '~/_components/MenuRedesign/Menu/Context/MenuContext'
import { useTranslate } from '~/_translate/useTranslate'
import { useDrawerContext } from '../DrawerContext'
import { GlobalAdminButtons } from '../GlobalAdminButtons/GlobalAdminButtons'
import { fetchScreensOfMenu } from '../screens'
import { SearchInput } from './SearchInput'
import { StyledMenu, StyledTopRow } from './sidebarStyles'

const StyledDrawer = styled(SwipeableDrawer)(({ theme: { dimensions } }) => ({
  '&, & .MuiBackdrop-root, & .MuiDrawer-paper': { top: dimensions.headerHeight },
  '& .MuiDrawer-paper': {
    width: dimensions.lockedSidebarWidth,
    maxWidth: '100vw',
    height: `calc(100% - ${dimensions.headerHeight})`,
    overflow: 'clip',
  },
}))

/** How long the selected link may take to scroll into view, in ms. */
const SCROLL_TIME = 500

/** Slides in from the left, under the header. */
export function MobileSidebar({ children }: { children: ReactNode }) {
  const { isMobile, isSidebarOpen, isRightDrawerOpen, toggleSidebar } = useDrawerContext()!
  const { shouldScrollIntoViewRef } = useMenuContext()!
  const { headerHeight } = useTheme().dimensions
  const name = useTranslate({ id: 'menu', defaultText: 'Menu' })

  // The menu is drawn anew each time, so that it shows where the member is; the drawer and its search field remain.
  const [hasMenu, setHasMenu] = useState(isSidebarOpen)
  useOnChange(isSidebarOpen, (isOpen) => isOpen && setHasMenu(true))

  useLayoutEffect(() => {
    if (!isSidebarOpen) return
    shouldScrollIntoViewRef.current = true
    const lower = () => {
      shouldScrollIntoViewRef.current = false
    }
    const timer = setTimeout(lower, SCROLL_TIME)
    return () => {
      clearTimeout(timer)
      lower()
    }
  }, [isSidebarOpen, shouldScrollIntoViewRef])

  // A finger rests on no link before it taps: the code of where most go from here comes while they look.
  useEffect(() => (isSidebarOpen ? fetchAhead(fetchScreensOfMenu) : undefined), [isSidebarOpen])

  return (
    <StyledDrawer
      open={isSidebarOpen}
      onOpen={toggleSidebar(true)}
      onClose={toggleSidebar(false)}
      // The browsers there go back by the same swipe; and a phone's right drawer is left only after a question.
      disableSwipeToOpen={(isIOS() && !isNativeShell()) || (isMobile && isRightDrawerOpen)}
      swipeAreaWidth={16}
      slotProps={{
        // While it goes, a dialog that was opened from it and ends as well can't give it the focus.
        paper: { 'aria-label': name, inert: !isSidebarOpen },
        swipeArea: { style: { top: headerHeight }, onTouchStart: () => setHasMenu(true) },
        transition: { onExited: () => setHasMenu(false) },
      }}
    >
      <StyledTopRow>
        <SearchInput />
      </StyledTopRow>
      <StyledMenu>{hasMenu && children}</StyledMenu>
      {/* A phone has no room for them beside its screens. */}
      {isMobile && hasMenu && <GlobalAdminButtons />}
    </StyledDrawer>
  )
}
