import { useTheme } from 'kits/settings-theme/themeIndex'
import type { SvgIconRecord } from './SvgIconRecord'

/** A stored icon without a background becomes a dark glyph on a light disc, whatever its colour. */
export function useAdjustedSvgIcon({ svgIcon }: { svgIcon?: SvgIconRecord | null }): SvgIconRecord | null {
  const { neutral } = useTheme().color
  if (!svgIcon) return null
  return svgIcon.backgroundColor ? svgIcon : { ...svgIcon, backgroundColor: neutral[50], color: neutral[600] }
}
