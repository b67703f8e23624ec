import { styled } from 'kits/settings-theme/themeIndex'

/** A row whose items stand at both ends. */
export const StyledFlexContainer = styled('div')({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-between',
  marginBottom: '0.5rem',
  '& > h3': { marginBottom: 0 },
})
