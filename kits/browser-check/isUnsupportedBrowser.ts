/**
 * Browsers that call themselves by a dead engine, or lack the newest function that the client starts with: `index.html`
 * asks for it too, since most of them can't even read the client's code.
 */
export const isUnsupportedBrowser = () => /MSIE |Trident\/|Edge\//.test(navigator.userAgent) || !('canParse' in URL)
