/*
 * Turns the theme's two breakpoint queries into one device class and a flag for each class.
 */
import { useTheme } from '@mui/material/styles'
import { useMedia } from './useMedia'

export type DeviceClass = 'mobile' | 'tablet' | 'desktop'

/** The device class by the window's width. */
export function useMobileDesktopMedia() {
  // A window of 500 pixels matches both default queries, and the first match wins, so mobile has
  // to be asked before tablet.
  const { mobile, tablet } = useTheme().mediaBreakpoints
  const type = useMedia<DeviceClass>([mobile, tablet], ['mobile', 'tablet'], 'desktop')
  return { type, isMobile: type === 'mobile', isTablet: type === 'tablet', isDesktop: type === 'desktop' }
}
