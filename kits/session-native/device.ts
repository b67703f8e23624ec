const agent = () => (typeof navigator === 'undefined' ? '' : navigator.userAgent)

// Newer iPads call themselves a Mac; no Mac has a touch screen.
const isIPad = () => /iPad/.test(agent()) || (/Macintosh/.test(agent()) && navigator.maxTouchPoints > 1)

export const isIOS = () => isIPad() || /iPhone|iPod/.test(agent())
export const isAndroid = () => /Android/.test(agent())
/** Android tablets leave out the word "Mobile" that phones carry. */
export const isTablet = () => isIPad() || (isAndroid() && !/Mobile/.test(agent()))
/** A phone or a tablet, whatever the window's width. */
export const isMobile = () => isIOS() || isAndroid()

/** The client runs in the desktop wrapper. */
export const isDesktopShell = () => /Electron\//.test(agent())

export const getDeviceType = () => (isTablet() ? 'TABLET' : isMobile() ? 'MOBILE' : 'DESKTOP')
