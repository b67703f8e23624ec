import { styled } from 'kits/settings-theme/themeIndex'

/** The fields of a body below one another; it says how wide the modal is. */
export const BodyColumn = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '1rem',
  width: '28rem',
  maxWidth: 'calc(100vw - 3rem)',
})

/** For a body that has its heading in a modal without padding. */
export const PaddedBodyColumn = styled(BodyColumn)({
  boxSizing: 'border-box',
  maxWidth: 'calc(100vw - 1rem)',
  padding: '1rem',
})
