import { useRef, useSyncExternalStore } from 'react'
import type { Store } from './createStore'
import { isShallowEqual } from './isShallowEqual'

/** What the reader takes from a store. It may be put together anew each time: only other contents count as a change. */
export function useStore<State extends object, Part>(
  { subscribe, get }: Pick<Store<State>, 'subscribe' | 'get'>,
  select: (state: State) => Part,
): Part {
  const held = useRef<Part>(undefined)
  return useSyncExternalStore(subscribe, () => {
    const part = select(get())
    if (!isShallowEqual(held.current, part)) held.current = part
    return held.current as Part
  })
}
