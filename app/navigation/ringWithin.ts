import type { Theme } from '@mui/material/styles'

/** For the start of an area that fills its place: what stands in it would cover a ring of its own. */
export const ringWithin = ({ focusVisible }: Theme) => ({
  outline: 0,
  '&:focus-visible::after': {
    content: '""',
    position: 'absolute',
    inset: 0,
    zIndex: 1,
    pointerEvents: 'none',
    ...focusVisible,
    outlineOffset: -2,
  },
})
