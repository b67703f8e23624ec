import { styled } from 'kits/settings-theme/themeIndex'

/** The column in which the fields of a tab stand. */
export const Fields = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '1rem',
  maxWidth: '28rem',
  marginBottom: '1rem',
})
