export {
  drawerSize,
  handleStyles,
  RightDrawerHandle,
  RightHandle,
  SidebarRightHandle,
} from 'kits/resizing/ResizeHandles'
export { type HeaderTab, ScrollAdjustableTabHeader } from './ScrollAdjustableTabHeader'
export { useScrollContext } from './ScrollContext'
export { ScrollAdjustableTabHeaderVisibilityContextProvider, useVisibilityContext } from './VisibilityContext'
