import { keyframes } from '@emotion/react'
import { styled } from './themeIndex'

const fadeIn = keyframes({ from: { opacity: 0 } })

/** For what shows once something else has been chosen. */
export const FadeIn = styled('div')({
  animation: `${fadeIn} 350ms`,
  '@media (prefers-reduced-motion: reduce)': { animation: 'none' },
})
