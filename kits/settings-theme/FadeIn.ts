import { keyframes } from '@emotion/react'
import { styled } from './themeIndex'

export const fadeIn = keyframes({ from: { opacity: 0 } })

/** The look of what shows once something else has been chosen. */
export const fadingIn = {
  animation: `${fadeIn} 350ms`,
  '@media (prefers-reduced-motion: reduce)': { animation: 'none' },
}

export const FadeIn = styled('div')(fadingIn)
