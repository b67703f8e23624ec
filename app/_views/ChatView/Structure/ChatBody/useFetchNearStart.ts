import { type UIEvent, useRef } from 'react'

/** In px from the oldest message: who comes so near wants to read on. */
const NEAR = 50

/** Asks for older messages when a reversed list is scrolled to its start. */
export function useFetchNearStart(fetchMore: () => unknown, hasFailed: boolean) {
  const position = useRef(0)
  return ({ currentTarget: { scrollTop, scrollHeight, clientHeight } }: UIEvent) => {
    const isNear = scrollHeight - clientHeight + scrollTop < NEAR
    // a page that has failed is asked for again by its button only
    if (isNear && scrollTop < position.current && !hasFailed) fetchMore()
    position.current = scrollTop
  }
}
