import { lazy, StrictMode, Suspense } from 'react'
import { createRoot } from 'react-dom/client'

const Root = lazy(() => import('./Root'))

export const BrevantoApp = {
  /** Draws the client into its place on the page. */
  init() {
    createRoot(document.querySelector('#app') as HTMLElement).render(
      <StrictMode>
        <Suspense>
          <Root />
        </Suspense>
      </StrictMode>,
    )
  },
}
