import { styled } from 'kits/settings-theme/themeIndex'

/** All that is filled in for a post, in one column. */
export const PostColumn = styled('div')(({ theme: { color } }) => ({
  display: 'flex',
  flexDirection: 'column',
  gap: '1rem',
  boxSizing: 'border-box',
  minHeight: '100%',
  padding: '1rem',
  background: color.white,
  boxShadow: `0 -3rem ${color.white}`, // goes on where the folded header leaves room above it
}))
