import type { ReactNode } from 'react'
import { useDrawerContext } from '../DrawerContext'
import { DesktopSplitPane } from './DesktopSplitPane'
import { MobileSplitPane } from './MobileSplitPane'

export interface SplitPaneProps {
  listComponent: ReactNode
  detailsComponent: ReactNode
}

/** A list and the details of its chosen row: side by side, or on a phone one at a time. */
export function SplitPane(panes: SplitPaneProps) {
  const { isMobile } = useDrawerContext()!
  // Called rather than drawn: both give the same elements, so a phone can be turned while its member writes a comment.
  return isMobile ? MobileSplitPane(panes) : DesktopSplitPane(panes)
}
