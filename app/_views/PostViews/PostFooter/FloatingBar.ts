import { styled } from 'kits/settings-theme/themeIndex'

/** Lies over the bottom right corner of the pane; `inert` hides it. */
export const FloatingBar = styled('div')({
  position: 'sticky',
  gridArea: '1 / 1 / 2 / -1',
  placeSelf: 'end',
  bottom: '0.5rem',
  marginRight: '1rem',
  zIndex: 2,
  display: 'flex',
  gap: '0.5rem',
  transition: 'opacity 0.3s',
  '&[inert]': { opacity: 0 },
  // It would cover what is being written, or come between the press and the release of a button there. Not every browser
  // gives a pressed button the focus.
  'body:has([data-comment-form]:focus-within, [data-comment-form] button:active) &': { display: 'none' },
})
