import { styled } from 'kits/settings-theme/themeIndex'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useScrollFetchMore } from './useScrollFetchMore'

/** Reaches 20 px up: a margin around the window would not count for lists that scroll inside of it. */
const Sentinel = styled('div')({ height: 20, marginTop: -20, pointerEvents: 'none' })

interface ListEndProps {
  fetchMore: () => Promise<unknown>
  hasMore: boolean
  /** A page has come, perhaps without a row. */
  onPage: () => void
}

/** Asks for the next page once for each time that it comes into view: after a failure it would ask without end. */
export function ListEnd({ fetchMore, hasMore, onPage }: ListEndProps) {
  const { fetchMoreRef, scrollIsAtFetchMore } = useScrollFetchMore()
  const hasAsked = useRef(false)
  const [isWaiting, setWaiting] = useState(false)
  const ask = useEffectEvent(() => {
    setWaiting(true)
    fetchMore().then(onPage, () => setWaiting(false)) // the caller tells of failures
  })
  const isReached = scrollIsAtFetchMore && hasMore
  useEffect(() => {
    if (!isReached) hasAsked.current = false
    else if (!hasAsked.current && !isWaiting) {
      hasAsked.current = true
      ask()
    }
  }, [isReached, isWaiting])
  return <Sentinel ref={fetchMoreRef} />
}
