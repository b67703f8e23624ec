import { styled } from 'kits/settings-theme/themeIndex'

/** Names a screen to screen readers that shows no title. */
export const UnseenTitle = styled('h1')({
  position: 'absolute',
  width: 1,
  height: 1,
  margin: 0,
  overflow: 'hidden',
  clipPath: 'inset(50%)',
  whiteSpace: 'nowrap',
})
