import { fadeIn } from 'kits/settings-theme/FadeIn'
import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { useVisibilityContext } from '~/_components/ScrollAdjustableTabHeader'

const Corner = styled('div')(({ theme: { color, shadows, zIndex } }) => ({
  position: 'absolute',
  right: '0.5rem',
  bottom: '0.5rem',
  zIndex: zIndex.mobileStepper,
  display: 'flex',
  gap: '0.5rem',
  animation: `${fadeIn} 300ms`,
  // readable over the list
  '& .tertiary': {
    backgroundColor: color.white,
    boxShadow: shadows[1],
    '&:hover:enabled': { backgroundColor: color.neutral[100] },
    '&:active:enabled': { backgroundColor: color.neutral[200] },
  },
}))

/** Floats a list's own buttons over its lower corner; they make way for the list's back-to-top button. */
export const MakeFloatingActionWrapper = ({ children }: { children?: ReactNode }) =>
  useVisibilityContext()?.visible ? null : <Corner>{children}</Corner>
