import { Panes } from './Panes'
import type { SplitPaneProps } from './SplitPane'

/** Two slides, each as wide as the screen. */
export const MobileSplitPane = (panes: SplitPaneProps) => <Panes {...panes} areSlides />
