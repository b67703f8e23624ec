import type { Theme } from '@mui/material/styles'

/** The name at the left, the count at the right. */
export const rowLook = ({ color }: Theme) =>
  ({
    boxSizing: 'border-box',
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: '0.5rem',
    width: '100%',
    minHeight: '2.5rem',
    padding: '0.5rem',
    color: color.neutral[600],
  }) as const
