import { type createBrowserRouter, createPath, type Location, type To } from 'react-router'

type Router = ReturnType<typeof createBrowserRouter>
export type HistoryAction = 'PUSH' | 'REPLACE' | 'POP'

/** The router's history for code outside the element tree and for listeners; its location is always the present one. */
export interface AppHistory {
  readonly location: Location
  /** The location is about to change: a prompt still holds it. */
  readonly isLeaving: boolean
  /** What has led to the present location: a step back or forward is a 'POP', as is the page's start. */
  readonly lastAction: HistoryAction
  /** `onArrived` runs once the location has changed, and never if a question comes first and the member stays. */
  push(to: To, onArrived?: () => void): void
  /** The state stays with the entry, as `location.state`. */
  replace(to: To, state?: unknown): void
  goBack(): void
  /** Calls the listener after each change of the location; returns the function that ends it. */
  listen(listener: (change: { location: Location; action: HistoryAction }) => void): () => void
}

const wishOf = ({ blockers }: Router['state']) => [...blockers.values()].find(({ state }) => state !== 'unblocked')

export const historyOf = (router: Router): AppHistory => ({
  get location() {
    return router.state.location
  },
  get isLeaving() {
    return wishOf(router.state)?.state === 'blocked'
  },
  get lastAction() {
    return router.state.historyAction
  },
  push(to, onArrived) {
    const { key } = router.state.location
    void router.navigate(to)
    const wish = wishOf(router.state)?.location
    if (!onArrived || !wish) return onArrived?.()
    const stop = router.subscribe((state) => {
      if (wishOf(state)) return
      stop()
      // the member may have wished to go elsewhere under the question
      if (state.location.key !== key && createPath(state.location) === createPath(wish)) onArrived()
    })
  },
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
