import { isShallowEqual } from './isShallowEqual'

export type Store<State extends object> = ReturnType<typeof createStore<State>>

/** Holds a record whose readers draw anew only when the part changes that they read (`useStore`). */
export function createStore<State extends object>(initial: State) {
  let state = initial
  const listeners = new Set<() => void>()
  return {
    get: () => state,
    set(change: Partial<State>) {
      const next = { ...state, ...change }
      if (isShallowEqual(state, next)) return
      state = next
      for (const listener of [...listeners]) listener()
    },
    subscribe(listener: () => void): () => void {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
  }
}
