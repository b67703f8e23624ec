import type { Theme } from '@mui/material/styles'

/**
 * One of the tenant's colours for text on a card: as it is where it can be read there, else in another lightness.
 * Browsers that can't work that out keep the colour.
 */
export const readableInk = (color: string, { palette }: Theme) => [
  color,
  `oklch(from ${color} ${palette.mode === 'dark' ? 'max(l, 0.7)' : 'min(l, 0.52)'} c h)`,
]

/**
 * One of the tenant's colours for what stands out among readable texts. So light, no screen shows a strong one: it would
 * come out darker.
 */
export const outstandingInk = (color: string, { palette }: Theme) => [
  color,
  palette.mode === 'dark' ? `oklch(from ${color} max(l, 0.88) min(c, 0.12) h)` : `oklch(from ${color} min(l, 0.4) c h)`,
]

/**
 * One of the tenant's colours for what steps back behind readable texts: no stronger than it has to be, whatever greys the
 * tenant has chosen.
 */
export const quietInk = (color: string, { palette }: Theme) => [
  color,
  `oklch(from ${color} ${palette.mode === 'dark' ? 'clamp(0.7, l, 0.8)' : '0.52'} c h)`,
]

/**
 * One of the tenant's colours for text that may stand on any grey, such as that of chips: so close to the colour of the text
 * that the contrast stays there, where `readableInk` would lose it.
 */
export const inkOf = (color: string, { neutral }: Theme['color']) => `color-mix(in srgb, ${color} 40%, ${neutral[600]})`
