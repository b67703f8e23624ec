/** Between these, in px, the member may size the locked sidebar. */
export const MIN_SIDEBAR_WIDTH = 200
export const MAX_SIDEBAR_WIDTH = 600
