/*
 * Frames the desktop menu as a fixed column under the header. Width and lock come from the drawer
 * context, and a new width goes back there through `setSidebarWidth`, so the column keeps no size
 * of its own. What `useSidebarExpansion` returns is spread on the whole `nav`, around the search
 * row and the menu alike.
 */
import { edgeProps } from 'kits/resizing/edgeProps'
import { styled } from 'kits/settings-theme/themeIndex'
import { Resizable } from 're-resizable'
import type { ReactNode } from 'react'
import { SidebarRightHandle } from '~/_components/ScrollAdjustableTabHeader'
import { useTranslate } from '~/_translate/useTranslate'
import { useDrawerContext } from '../DrawerContext'
import { DesktopSidebarContents } from './DesktopSidebarContents'
import { MAX_SIDEBAR_WIDTH, MIN_SIDEBAR_WIDTH } from './sidebarWidths'
import { useSidebarExpansion } from './useSidebarExpansion'

const StyledColumn = styled('nav')(({ theme: { dimensions } }) => ({
  position: 'fixed',
  top: dimensions.headerHeight,
  bottom: 0,
  left: 0,
  zIndex: 1, // while it is dragged wider, over the screen
}))

/** Locked, a column that the member can size; unlocked, a narrow strip that widens while it is used. */
export function DesktopSidebar({ children }: { children: ReactNode }) {
  const { isSidebarLocked, sidebarWidth, setSidebarWidth } = useDrawerContext()!
  const expansion = useSidebarExpansion()
  const name = useTranslate({ id: 'menu', defaultText: 'Menu' })
  // Built on each render, locked or not, because it calls `useTranslate`, and hooks must not
  // depend on a condition. Only its use below does.
  const edge = edgeProps({
    side: 'right',
    name: useTranslate({ id: 'menu_width', defaultText: 'Width of the menu' }),
    Handle: SidebarRightHandle,
    width: sidebarWidth,
    limits: [MIN_SIDEBAR_WIDTH, MAX_SIDEBAR_WIDTH],
    setWidth: setSidebarWidth,
  })
  // The edge is spread after `enable={false}`, so its settings win while the column is locked, and
  // unlocked there is nothing to drag. The transition is for the unlocked strip alone: during a
  // drag it would make the column trail the pointer by a quarter of a second.
  return (
    <StyledColumn aria-label={name} {...expansion}>
      <Resizable
        size={{ width: sidebarWidth, height: '100%' }}
        enable={false}
        {...(isSidebarLocked && edge)}
        style={{ overflow: 'clip', transition: isSidebarLocked ? undefined : 'width 0.25s ease' }}
      >
        <DesktopSidebarContents>{children}</DesktopSidebarContents>
      </Resizable>
    </StyledColumn>
  )
}
