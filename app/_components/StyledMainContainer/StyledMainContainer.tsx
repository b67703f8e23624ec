import { styled } from 'kits/settings-theme/themeIndex'

/** The column that holds an administration page. */
export const StyledMainContainer = styled('div')(({ theme }) => ({
  boxSizing: 'border-box',
  width: '50rem',
  maxWidth: 'min(100%, 100vw - 1rem)',
  height: '100%',
  margin: '0 auto',
  padding: '1rem 0.5rem',
  overflowY: 'auto',
  backgroundColor: theme.color.neutral[50],
  boxShadow: theme.shadow.medium,
}))
