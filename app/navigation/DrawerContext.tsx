import { BusMessageType, useMessageBus } from 'kits/message-bus/MessageBus'
import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import { createContext, type ReactNode, useCallback, useContext, useEffect, useMemo } from 'react'
import { useBlurContext } from './BlurContext'
import { useDrawerInTheWay } from './useDrawerInTheWay'
import { type RightDrawerState, useRightDrawerState } from './useRightDrawerState'
import { type SidebarState, useSidebarState } from './useSidebarState'

export type { ToggleRequest } from './useRightDrawerState'

interface Drawers extends SidebarState, RightDrawerState {
  isMobile: boolean
  isTablet: boolean
  /** Runs an action of the header, on a phone with an open right drawer only after a question. */
  handleHeaderNavClickAction: <Event>(event: Event, action: (event: Event) => void) => void
}
const Context = createContext<Drawers | null>(null)

/** The layout of the signed-in frame: which form it has, and the state of its two drawers. */
export function DrawerContextProvider({ children }: { children: ReactNode }) {
  const { isMobile, isTablet, isDesktop } = useMobileDesktopMedia()
  const { setIsRightDrawerBlurred } = useBlurContext()!

  const sidebar = useSidebarState({ isDesktop })
  const { toggleSidebar } = sidebar
  const makeWay = useCallback(() => {
    toggleSidebar(false)()
    setIsRightDrawerBlurred(false)
  }, [toggleSidebar, setIsRightDrawerBlurred])
  const rightDrawer = useRightDrawerState(makeWay)
  const { toggleRightDrawer } = rightDrawer

  const { message } = useMessageBus()
  useEffect(() => {
    if (message?.type === BusMessageType.openDrawer) toggleRightDrawer(message.params)()
  }, [message, toggleRightDrawer])

  const handleHeaderNavClickAction = useDrawerInTheWay({
    ...rightDrawer,
    isInTheWay: isMobile && rightDrawer.isRightDrawerOpen,
  })

  const value = useMemo(
    () => ({ isMobile, isTablet, ...sidebar, ...rightDrawer, handleHeaderNavClickAction }),
    [isMobile, isTablet, sidebar, rightDrawer, handleHeaderNavClickAction],
  )
  return <Context value={value}>{children}</Context>
}

/** Null outside the signed-in frame, where the message `openDrawer` of the bus serves instead. */
export const useDrawerContext = () => useContext(Context)
