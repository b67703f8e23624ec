import { preloadFor } from 'kits/loaders/preloadFor'
import { cookiesLoggedIn } from 'kits/session-native/keyStore'
import { notLoaded, ownWords, reload } from 'kits/settings-theme/failureText'
import { fetchDocumentAhead } from 'kits/settings-theme/settings/fetchDocument'
import { type ComponentType, StrictMode } from 'react'
import { createRoot } from 'react-dom/client'
import { guessTimezone } from '~/_helpers/time/guessTimezone'

/** In place of the client where its code doesn't come: everything that could draw it better is missing too. */
function MissingClient() {
  document.getElementById('global-loader-container')?.remove()
  return (
    <p style={{ padding: '5rem 1rem', font: '1rem/3 sans-serif', textAlign: 'center', colorScheme: 'light dark' }}>
      <span style={{ color: 'CanvasText' }}>{ownWords(notLoaded)}</span>
      <br />
      <button type="button" onClick={() => window.location.reload()}>
        {ownWords(reload)}
      </button>
    </p>
  )
}

export const BrevantoApp = {
  /** Draws the client into its place on the page. */
  async init() {
    const place = document.querySelector('#app')
    if (!place) return // the page has found that this browser can't run the client
    fetchDocumentAhead()
    // Behind the code of `Root`, not beside it: on a slow line that would come later, and the first questions with it.
    if (cookiesLoggedIn()) {
      preloadFor('members')
      setTimeout(guessTimezone) // takes long the first time: here the page waits for code, later the posts would
    } else preloadFor('visitors')
    const page = createRoot(place)
    let Root: ComponentType = MissingClient
    try {
      Root = (await import('./Root')).default
    } catch (error) {
      console.error(error)
    }
    page.render(
      <StrictMode>
        <Root />
      </StrictMode>,
    )
  },
}
