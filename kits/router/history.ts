import type { createBrowserRouter, Location, To } from 'react-router'

type Router = ReturnType<typeof createBrowserRouter>
export type HistoryAction = 'PUSH' | 'REPLACE' | 'POP'

/** The router's history for code outside the element tree and for listeners; its location is always the present one. */
export interface AppHistory {
  readonly location: Location
  /** The location is about to change: a prompt still holds it. */
  readonly isLeaving: boolean
  push(to: To): void
  /** The state stays with the entry, as `location.state`. */
  replace(to: To, state?: unknown): void
  goBack(): void
  /** Calls the listener after each change of the location; returns the function that ends it. */
  listen(listener: (change: { location: Location; action: HistoryAction }) => void): () => void
}

export const historyOf = (router: Router): AppHistory => ({
  get location() {
    return router.state.location
  },
  get isLeaving() {
    return [...router.state.blockers.values()].some(({ state }) => state === 'blocked')
  },
  push: (to) => void router.navigate(to),
  replace: (to, state) => void router.navigate(to, { replace: true, state }),
  goBack: () => void router.navigate(-1),
  listen(listener) {
    let known = router.state.location.key
    return router.subscribe(({ location, historyAction }) => {
      if (location.key === known) return
      known = location.key
      listener({ location, action: historyAction })
    })
  },
})
