import { styled } from 'kits/settings-theme/themeIndex'

/** Holds the content of a modal that shows a whole post or profile. */
export const StyledBorderLessContainer = styled('div')(({ theme }) => ({
  boxSizing: 'border-box',
  width: '25rem',
  maxWidth: 'calc(100vw - 2rem)',
  maxHeight: 'calc(100vh - 15rem)',
  // beside a phone's keyboard hardly a field would be left
  '@media (max-height: 30rem)': { maxHeight: 'calc(100dvh - 7rem)' },
  overflowY: 'auto',
  borderRadius: 6,
  background: theme.color.neutral[50],
}))
