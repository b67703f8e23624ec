/*
 * Turns a badged tab into a flat button: grey like the strip around it until selected, then white,
 * with a thin inset outline in dark mode.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import { BadgedTab } from '~/_components/Tabs/BadgedTab'

export const Toggle = styled(BadgedTab)(({ theme }) => ({
  minHeight: '2.25rem',
  borderRadius: '0.375rem',
  background: theme.color.neutral[100],
  transition: 'background-color 150ms',
  '&, &.Mui-selected': { color: theme.color.neutral[600] },
  '&.Mui-selected': {
    background: theme.color.white,
    boxShadow: theme.palette.mode === 'dark' ? `inset 0 0 0 1px ${theme.color.neutral[300]}` : undefined,
  },
}))
