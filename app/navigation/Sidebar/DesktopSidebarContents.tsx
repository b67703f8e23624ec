/*
 * Fills the desktop column with a row of search field, editor link and lock button, and the menu
 * below it. The lock lives in the drawer context, where the column around reads it too, so one
 * click changes both the icon here and the way the column behaves.
 */
import { faLock } from '@fortawesome/free-solid-svg-icons/faLock'
import { faLockOpen } from '@fortawesome/free-solid-svg-icons/faLockOpen'
import { Icon } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useLayoutEffect } from 'react'
import { useMenuContext } from '~/_components/MenuRedesign/Menu/Context/MenuContext'
import { useTranslate } from '~/_translate/useTranslate'
import { useDrawerContext } from '../DrawerContext'
import { MenuEditorLink } from './MenuEditorLink'
import { SearchInput } from './SearchInput'
import { StyledMenu, StyledTopRow } from './sidebarStyles'
import { MIN_SIDEBAR_WIDTH } from './sidebarWidths'

// The narrow strip shows the row's start, not a row squeezed together.
const StyledDesktopTopRow = styled(StyledTopRow)({ minWidth: MIN_SIDEBAR_WIDTH })

export function DesktopSidebarContents({ children }: { children: ReactNode }) {
  const { isSidebarLocked, toggleLocked } = useDrawerContext()!
  const { shouldScrollIntoViewRef } = useMenuContext()!
  // Both texts are fetched each time, as hooks must be. The label names what a click will do, not
  // the present state: a closed lock is labelled "Narrow the menu".
  const lock = useTranslate({ id: 'lock_sidebar', defaultText: 'Keep the menu wide' })
  const unlock = useTranslate({ id: 'unlock_sidebar', defaultText: 'Narrow the menu' })

  // Asks the menu to bring the selected link into view when the column appears. As a layout effect
  // it raises the flag before ordinary effects of the same commit run. Nothing here lowers it
  // again, unlike in the drawer, which does so after half a second.
  useLayoutEffect(() => {
    shouldScrollIntoViewRef.current = true
  }, [shouldScrollIntoViewRef])

  return (
    <>
      <StyledDesktopTopRow>
        <SearchInput />
        <MenuEditorLink />
        <Icon
          icon={isSidebarLocked ? faLock : faLockOpen}
          label={isSidebarLocked ? unlock : lock}
          onClick={toggleLocked}
        />
      </StyledDesktopTopRow>
      <StyledMenu>{children}</StyledMenu>
    </>
  )
}
