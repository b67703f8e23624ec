export { drawerSize, handleStyles, RightDrawerHandle, RightHandle, SidebarRightHandle } from './ResizeHandles'
export { type HeaderTab, ScrollAdjustableTabHeader } from './ScrollAdjustableTabHeader'
export { useScrollContext } from './ScrollContext'
export { ScrollAdjustableTabHeaderVisibilityContextProvider, useVisibilityContext } from './VisibilityContext'
