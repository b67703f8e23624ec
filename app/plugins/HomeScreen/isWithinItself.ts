/**
 * Whether the client stands in a frame of its own pages. An address without a scheme leads there: the page that a pane names
 * would show the client, whose pane would show it once more, and so on.
 */
export const isWithinItself = () => window.frameElement !== null
