import { styled } from 'kits/settings-theme/themeIndex'

/** Looks like a link within a sentence. */
export const TextButton = styled('button')({
  padding: 0,
  border: 0,
  background: 'none',
  color: 'inherit',
  font: 'inherit',
  textDecoration: 'underline',
  cursor: 'pointer',
})
