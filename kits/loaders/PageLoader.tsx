import { keyframes } from '@emotion/react'
import { styled } from 'kits/settings-theme/themeIndex'
import { Loader } from './Loader'

const appear = keyframes({ from: { opacity: 0 } })

const Page = styled('div')({
  position: 'fixed',
  inset: 0,
  pointerEvents: 'none',
  // code that comes at once leaves no flash of a spinner
  animation: `${appear} 200ms 150ms both`,
})

/** Fills the page while a screen, or the client itself, is not ready. */
export const PageLoader = () => (
  <Page>
    <Loader size={80} />
  </Page>
)
