import { styled } from 'kits/settings-theme/themeIndex'
import { useEffect, useEffectEvent, useReducer, useRef, useState } from 'react'
import { useRetryOnReturn } from '~/graphql/polyfill/useRetryOnReturn'
import { useScrollFetchMore } from './useScrollFetchMore'

/** Reaches 20 px up: a margin around the window would not count for lists that scroll inside of it. */
const Sentinel = styled('div')({ height: 20, marginTop: -20, pointerEvents: 'none' })

interface ListEndProps {
  /** Ends with a failure when the page doesn't come. */
  fetchMore: () => Promise<unknown>
  /** The server has more pages. */
  hasMore: boolean
}
interface EndProps extends ListEndProps {
  /** A page has come, perhaps without a row. */
  onPage: () => void
}

/**
 * Asks for the next page once for each time that it comes into view: after a failure it would ask without end. Only when the
 * line is back that the page was lost with, it asks by itself.
 */
function End({ fetchMore, hasMore, onPage }: EndProps) {
  const { fetchMoreRef, scrollIsAtFetchMore } = useScrollFetchMore()
  const hasAsked = useRef(false)
  const [isWaiting, setWaiting] = useState(false)
  const [failure, setFailure] = useState<unknown>()
  const ask = () => {
    setWaiting(true)
    fetchMore().then(onPage, (failure) => {
      setFailure(failure) // the caller tells of it
      setWaiting(false)
    })
  }
  const askInView = useEffectEvent(ask)
  useRetryOnReturn(failure, ask)
  const isReached = scrollIsAtFetchMore && hasMore
  useEffect(() => {
    if (!isReached) hasAsked.current = false
    else if (!hasAsked.current && !isWaiting) {
      hasAsked.current = true
      askInView()
    }
  }, [isReached, isWaiting])
  return <Sentinel ref={fetchMoreRef} />
}

/** Stands behind the rows of a list and asks for the next page when it comes near. Nothing may stand between them. */
export function ListEnd(props: ListEndProps) {
  const [pages, countPage] = useReducer((count: number) => count + 1, 0)
  // A new end after each page tells anew whether it is in view: the rows may have pushed it out.
  return <End key={pages} {...props} onPage={countPage} />
}
