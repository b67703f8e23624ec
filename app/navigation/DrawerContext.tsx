import { BusMessageType, useMessageBus } from 'kits/message-bus/MessageBus'
import { useLatest } from 'kits/react-tools/useLatest'
import { useOnChange } from 'kits/react-tools/useOnChange'
import { LocalStorageKey } from 'kits/session-native/LocalStorageKey'
import { useTheme } from 'kits/settings-theme/themeIndex'
import { useLocalStorage } from 'kits/settings-theme/useLocalStorage'
import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import { createContext, type ReactNode, useCallback, useContext, useEffect, useMemo, useRef, useState } from 'react'
import { useBlurContext } from './BlurContext'
import type { RightDrawerType } from './RightDrawerType'
import { useHeaderNavClickAction } from './useHeaderNavClickAction'

/** Of an event, only what tells a key press apart. */
type DrawerEvent = { type?: string; key?: string } | undefined
type DrawerHandler = (event?: object) => void

export interface ToggleRequest {
  /** Toggles the drawer when absent. */
  open?: boolean
  type?: RightDrawerType
  /** For the screen in the drawer. */
  drawerProps?: object
}

/** Runs before the drawer closes. Unless it or its result says `shouldClose`, it may keep the drawer open. */
interface CloseCallback {
  id: string
  // biome-ignore lint/suspicious/noConfusingVoidType: a callback may return nothing
  callback: () => { shouldClose: boolean } | void
  shouldClose: boolean
}

interface Drawers {
  isMobile: boolean
  isTablet: boolean
  /** Of the sidebar that slides in on phones and tablets. */
  isSidebarOpen: boolean
  /** Returns a handler that opens, closes or, without a value, toggles the sidebar. */
  toggleSidebar: (value?: boolean) => DrawerHandler
  /** Pinned at its width; otherwise a narrow strip that widens under the pointer. Desktop only. */
  isSidebarLocked: boolean
  toggleLocked: () => void
  /** The room that the sidebar takes beside the screen, in px. */
  sidebarWidth: number
  setSidebarExpanded: (expanded: boolean) => void
  /** Takes a width that the member has chosen; the device remembers it. */
  setSidebarWidth: (width: number) => void
  isExpanded: boolean
  /** The menu has room for texts. */
  isMenuConditionalStyleVisible: boolean
  isRightDrawerOpen: boolean
  /** Returns a handler that opens the right drawer, closes it or changes what it shows. */
  toggleRightDrawer: (request?: ToggleRequest) => DrawerHandler
  rightDrawerType: RightDrawerType | null
  rightDrawerProps: object
  /** The next close asks the callback first. One callback for each id. */
  addOnCloseCallback: (id: string, callback: CloseCallback['callback'], shouldClose: boolean) => void
  /** Runs an action of the header, on a phone with an open right drawer only after a question. */
  handleHeaderNavClickAction: <Event>(event: Event, action: (event: Event) => void) => void
}
const Context = createContext<Drawers | null>(null)

/** Moving the focus doesn't toggle anything. */
const isPassing = (event: DrawerEvent) => event?.type === 'keydown' && ['Tab', 'Shift'].includes(event.key ?? '')

/** The layout of the signed-in frame: which form it has, and the state of its two drawers. */
export function DrawerContextProvider({ children }: { children: ReactNode }) {
  const { lockedSidebarWidth, unlockedSidebarWidth } = useTheme().dimensions
  const { isMobile, isTablet } = useMobileDesktopMedia()
  const { setIsRightDrawerBlurred } = useBlurContext()!

  const [isSidebarOpen, setIsSidebarOpen] = useState(false)
  const [isSidebarLocked, setIsSidebarLocked] = useState(true)
  const [savedWidth, setSavedWidth] = useLocalStorage(LocalStorageKey.sidebarWidth, lockedSidebarWidth)
  const [isHovered, setIsHovered] = useState(false)

  const [isRightDrawerOpen, setIsRightDrawerOpen] = useState(false)
  const [rightDrawerType, setRightDrawerType] = useState<RightDrawerType | null>(null)
  const [rightDrawerProps, setRightDrawerProps] = useState<object>({})
  const onCloseCallbacks = useRef<CloseCallback[]>([])

  const isDesktop = !isMobile && !isTablet
  useOnChange(isDesktop && !isSidebarLocked, () => setIsHovered(false))
  const sidebarWidth = isDesktop ? (isSidebarLocked || isHovered ? savedWidth : unlockedSidebarWidth) : 0
  const isExpanded = sidebarWidth !== unlockedSidebarWidth

  const toggleSidebar = useCallback(
    (value?: boolean) => (event: DrawerEvent) => {
      if (!isPassing(event)) setIsSidebarOpen((isOpen) => value ?? !isOpen)
    },
    [],
  )

  /** Whether somebody who was asked lets the drawer go. */
  const mayClose = useCallback(() => {
    const asked = onCloseCallbacks.current
    onCloseCallbacks.current = [] // whoever wants to be asked again registers again
    const answers = asked.map(({ callback, shouldClose }) => callback()?.shouldClose || shouldClose)
    return !answers.length || answers.includes(true)
  }, [])

  const latest = useLatest({ isRightDrawerOpen, rightDrawerType })
  const toggleRightDrawer = useCallback(
    ({ open, type, drawerProps = {} }: ToggleRequest = {}) =>
      (event: DrawerEvent) => {
        if (isPassing(event)) return
        const { isRightDrawerOpen: isOpen, rightDrawerType: shown } = latest.current
        setIsSidebarOpen(false)
        if (type) {
          setRightDrawerType(type)
          setRightDrawerProps(drawerProps)
        }
        const isOther = isOpen && type !== undefined && type !== shown
        if (!isOther) setIsRightDrawerOpen((open ?? !isOpen) || (isOpen && !mayClose()))
        setIsRightDrawerBlurred(false)
      },
    [latest, mayClose, setIsRightDrawerBlurred],
  )

  const { message } = useMessageBus()
  useEffect(() => {
    if (message?.type === BusMessageType.openDrawer) toggleRightDrawer(message.params)({})
  }, [message, toggleRightDrawer])

  const handleHeaderNavClickAction = useHeaderNavClickAction({
    isAsked: isMobile && isRightDrawerOpen,
    type: rightDrawerType,
    toggleRightDrawer,
  })

  const value = useMemo(
    (): Drawers => ({
      isMobile,
      isTablet,
      isSidebarOpen,
      toggleSidebar,
      isSidebarLocked,
      toggleLocked: () => setIsSidebarLocked((isLocked) => !isLocked),
      sidebarWidth,
      setSidebarExpanded: setIsHovered,
      setSidebarWidth: setSavedWidth,
      isExpanded,
      isMenuConditionalStyleVisible: !isDesktop || isExpanded,
      isRightDrawerOpen,
      toggleRightDrawer,
      rightDrawerType,
      rightDrawerProps,
      addOnCloseCallback(id, callback, shouldClose) {
        const others = onCloseCallbacks.current.filter((entry) => entry.id !== id)
        onCloseCallbacks.current = [...others, { id, callback, shouldClose }]
      },
      handleHeaderNavClickAction,
    }),
    [
      isMobile,
      isTablet,
      isDesktop,
      isSidebarOpen,
      toggleSidebar,
      isSidebarLocked,
      sidebarWidth,
      setSavedWidth,
      isExpanded,
      isRightDrawerOpen,
      toggleRightDrawer,
      rightDrawerType,
      rightDrawerProps,
      handleHeaderNavClickAction,
    ],
  )
  return <Context value={value}>{children}</Context>
}

/** Null outside the signed-in frame, where the message `openDrawer` of the bus serves instead. */
export const useDrawerContext = () => useContext(Context)
