import { styled } from 'kits/settings-theme/themeIndex'

/** The middle of a screen on which administrators go through cards. */
export const CardColumn = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.5rem',
  boxSizing: 'border-box',
  maxWidth: '44rem',
  margin: '0 auto',
  padding: '1rem',
})
