import { lazyPart } from 'kits/loaders/lazyPart'
import { StrictMode } from 'react'
import { createRoot } from 'react-dom/client'

const Root = lazyPart(() => import('./Root'))

export const BrevantoApp = {
  /** Draws the client into its place on the page. */
  init() {
    createRoot(document.querySelector('#app') as HTMLElement).render(
      <StrictMode>
        <Root />
      </StrictMode>,
    )
  },
}
