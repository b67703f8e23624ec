import type { Theme } from '@mui/material/styles'

/** The edge of what lies still on the page; a dark page shows a line, since no shadow can be seen on it. */
export const cardShadow = ({ color, palette, shadow }: Theme) =>
  palette.mode === 'dark' ? `0 0 0 1px ${color.neutral[100]}` : shadow.light
