import { useOnChange } from 'kits/react-tools/useOnChange'
import { useStoredWidth } from 'kits/resizing/useStoredWidth'
import { LocalStorageKey } from 'kits/session-native/LocalStorageKey'
import { useTheme } from 'kits/settings-theme/themeIndex'
import { useMemo, useState } from 'react'
import { useLocation } from 'react-router'
import { type DrawerHandler, drawerHandler } from './drawerHandler'
import { MAX_SIDEBAR_WIDTH, MIN_SIDEBAR_WIDTH } from './Sidebar/sidebarWidths'

export interface SidebarState {
  /** Of the sidebar that slides in on phones and tablets. */
  isSidebarOpen: boolean
  /** Returns a handler that opens, closes or, without a value, toggles the sidebar. */
  toggleSidebar: (value?: boolean) => DrawerHandler
  /** Pinned at its width; otherwise a narrow strip that widens under the pointer. Desktop only. */
  isSidebarLocked: boolean
  toggleLocked: () => void
  /** The room that the sidebar takes beside the screen, in px. */
  sidebarWidth: number
  /** Widens or narrows the unlocked sidebar. */
  setSidebarExpanded: (expanded: boolean) => void
  /** Takes a width that the member has chosen; the device remembers it. */
  setSidebarWidth: (width: number) => void
  isExpanded: boolean
  /** The menu has room for texts. */
  isMenuConditionalStyleVisible: boolean
}

export function useSidebarState({ isDesktop }: { isDesktop: boolean }): SidebarState {
  const { lockedSidebarWidth, unlockedSidebarWidth } = useTheme().dimensions
  const [isSidebarOpen, setIsSidebarOpen] = useState(false)
  const [isSidebarLocked, setIsSidebarLocked] = useState(true)
  const [isHovered, setIsHovered] = useState(false)
  const [chosenWidth, setSidebarWidth] = useStoredWidth(LocalStorageKey.sidebarWidth, lockedSidebarWidth, [
    MIN_SIDEBAR_WIDTH,
    MAX_SIDEBAR_WIDTH,
  ])

  // A step back in the history shows where it leads.
  useOnChange(useLocation().pathname, () => setIsSidebarOpen(false))

  // What the pointer did to another form of the sidebar doesn't widen the strip.
  useOnChange(isDesktop && !isSidebarLocked, () => setIsHovered(false))
  const sidebarWidth = !isDesktop ? 0 : isSidebarLocked || isHovered ? chosenWidth : unlockedSidebarWidth
  const isExpanded = sidebarWidth !== unlockedSidebarWidth

  const operations = useMemo(
    () => ({
      toggleSidebar: (value?: boolean) => drawerHandler(() => setIsSidebarOpen((isOpen) => value ?? !isOpen)),
      toggleLocked: () => setIsSidebarLocked((isLocked) => !isLocked),
      setSidebarExpanded: setIsHovered,
      setSidebarWidth,
    }),
    [setSidebarWidth],
  )
  return useMemo(
    () => ({
      ...operations,
      isSidebarOpen,
      isSidebarLocked,
      sidebarWidth,
      isExpanded,
      isMenuConditionalStyleVisible: !isDesktop || isExpanded,
    }),
    [operations, isSidebarOpen, isSidebarLocked, sidebarWidth, isExpanded, isDesktop],
  )
}
