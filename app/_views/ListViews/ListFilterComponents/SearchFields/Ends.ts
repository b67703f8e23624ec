import { styled } from 'kits/settings-theme/themeIndex'

/** Both ends of a range, side by side. */
export const Ends = styled('div')({
  display: 'flex',
  alignItems: 'start', // one of them may have an error below it
  gap: '0.5rem',
  '& > .input-wrapper': { flex: 1, minWidth: 0 },
  '& > :not(.input-wrapper)': { lineHeight: '2.5rem' },
})
