import { delay } from 'es-toolkit'
import { oneAtATime } from 'kits/react-tools/oneAtATime'
import { useLatest } from 'kits/react-tools/useLatest'
import { type UIEvent, useRef, useState } from 'react'
import { enumeration } from '~/types/enumeration'

export const ScrollPosition = enumeration('top', 'bottom', 'inTransit', 'fetchMore')
export type ScrollPosition = keyof typeof ScrollPosition

type ScrolledList = Pick<HTMLElement, 'scrollTop' | 'clientHeight' | 'scrollHeight' | 'parentElement'>

/** Where a list of options stands; `fetchMore` is its last tenth on the way down. */
export function getPosition({
  scrollTop,
  clientHeight,
  scrollHeight,
  parentElement,
  prevScrollTop,
}: ScrolledList & { prevScrollTop?: number }): ScrollPosition {
  const range = scrollHeight - clientHeight
  const offset = (parentElement?.clientHeight ?? 0) - clientHeight
  if (scrollTop <= 0 && range > offset) return ScrollPosition.top
  if (prevScrollTop && scrollTop > prevScrollTop && scrollTop >= 0.9 * range) return ScrollPosition.fetchMore
  // on dense screens the end lies between two pixels
  return Math.abs(range - scrollTop) < 1 ? ScrollPosition.bottom : ScrollPosition.inTransit
}

/** Asks for more options near the end of the list. The handler sees the scrolling of all that lies inside its element. */
export function useOnScrollPagination({ fetchMore }: { fetchMore?: () => unknown }) {
  const [runAlone] = useState(oneAtATime)
  const [fetchingMore, setFetchingMore] = useState(false)
  const latestFetchMore = useLatest(fetchMore)
  const prevScrollTop = useRef<number>(undefined)
  const hasScrolledOn = useRef(false)

  const handleOnScroll = ({ target }: UIEvent) => {
    const list = target as HTMLElement
    const find = (prevScrollTop?: number) => {
      const { scrollTop, clientHeight, scrollHeight, parentElement } = list
      return getPosition({ scrollTop, clientHeight, scrollHeight, parentElement, prevScrollTop })
    }
    const position = find(prevScrollTop.current)
    prevScrollTop.current = list.scrollTop
    const isNearEnd = position === ScrollPosition.fetchMore || position === ScrollPosition.bottom
    if (!isNearEnd || !fetchMore) return
    hasScrolledOn.current = true
    void runAlone(async () => {
      setFetchingMore(true)
      do {
        hasScrolledOn.current = false
        await Promise.resolve(latestFetchMore.current?.()).catch(() => {}) // the next scroll near the end asks again
        await delay(500)
        // who has reached the new end by now can't scroll any further
      } while (hasScrolledOn.current && list.isConnected && find() === ScrollPosition.bottom)
      setFetchingMore(false)
    })
  }
  return { handleOnScroll, fetchingMore }
}
