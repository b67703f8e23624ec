import { styled } from 'kits/settings-theme/themeIndex'

/** The middle of a member's page, as wide as the cover's buttons reach. */
export const ProfileColumn = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '1rem',
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: '26rem',
  margin: '0 auto',
  padding: '1rem 0.5rem 2rem',
})
