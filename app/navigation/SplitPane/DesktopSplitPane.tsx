import { Panes } from './Panes'
import type { SplitPaneProps } from './SplitPane'

/** Side by side; the edge between the panes can be dragged. */
export const DesktopSplitPane = (panes: SplitPaneProps) => <Panes {...panes} areSlides={false} />
