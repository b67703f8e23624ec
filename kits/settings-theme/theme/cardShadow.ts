import type { Theme } from '@mui/material/styles'

/**
 * The edge of what lies still on the page; a dark page shows a line, since no shadow can be seen on it. Areas on which the
 * usual one is too faint set the variable.
 */
export const cardShadow = ({ color, palette, shadow }: Theme) =>
  palette.mode === 'dark' ? `0 0 0 1px var(--card-edge, ${color.neutral[100]})` : shadow.light
