/** Browsers that call themselves by a dead engine, or lack what the client's code leans on. */
export const isUnsupportedBrowser = () => /MSIE |Trident\/|Edge\//.test(navigator.userAgent) || !('hasOwn' in Object)
