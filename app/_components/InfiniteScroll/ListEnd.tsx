import { styled } from 'kits/settings-theme/themeIndex'
import { useEffect, useEffectEvent, useRef } from 'react'
import { useScrollFetchMore } from './useScrollFetchMore'

/** Reaches 20 px up: a margin around the window would not count for lists that scroll inside of it. */
const Sentinel = styled('div')({ height: 20, marginTop: -20, pointerEvents: 'none' })

interface ListEndProps {
  fetchMore: () => unknown
  hasMore: boolean
  loadingFetchMore: boolean
}

/** Asks for the next page once for each time that it comes into view: after a failure it would ask without end. */
export function ListEnd({ fetchMore, hasMore, loadingFetchMore }: ListEndProps) {
  const { fetchMoreRef, scrollIsAtFetchMore } = useScrollFetchMore()
  const ask = useEffectEvent(fetchMore)
  const hasAsked = useRef(false)
  const isReached = scrollIsAtFetchMore && hasMore
  useEffect(() => {
    if (!isReached) hasAsked.current = false
    else if (!hasAsked.current && !loadingFetchMore) {
      hasAsked.current = true
      Promise.resolve(ask()).catch(() => {}) // the caller tells of it
    }
  }, [isReached, loadingFetchMore])
  return <Sentinel ref={fetchMoreRef} />
}
