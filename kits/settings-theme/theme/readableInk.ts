import type { Theme } from '@mui/material/styles'

/**
 * One of the tenant's colours for text on a card: as it is where it can be read there, else in another lightness.
 * Browsers that can't work that out keep the colour.
 */
export const readableInk = (color: string, { palette }: Theme) => [
  color,
  `oklch(from ${color} ${palette.mode === 'dark' ? 'max(l, 0.7)' : 'min(l, 0.52)'} c h)`,
]
