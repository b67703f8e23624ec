/** In ms. An answer that the browser has kept for the page comes sooner. */
const PATIENCE = 1000

/**
 * For what is sent with `keepalive`. WebKit brings a page back as it was left, and never tells it what became of such a
 * request: from then on the answer counts as lost.
 */
export const untilReturn = (answer: Promise<Response>) =>
  new Promise<Response>((resolve, reject) => {
    const handleShow = ({ persisted }: PageTransitionEvent) => {
      if (persisted) setTimeout(reject, PATIENCE, new TypeError('Load failed')) // as WebKit says of all other requests
    }
    window.addEventListener('pageshow', handleShow)
    answer.finally(() => window.removeEventListener('pageshow', handleShow)).then(resolve, reject)
  })
