import { useEffect, useRef, useState } from 'react'

/** Tells whether the element that `fetchMoreRef` is attached to is in view, or about to be. */
export function useScrollFetchMore() {
  const fetchMoreRef = useRef<HTMLDivElement>(null)
  const [scrollIsAtFetchMore, setScrollIsAtFetchMore] = useState(false)
  useEffect(() => {
    const watch = new IntersectionObserver((reports) => setScrollIsAtFetchMore(reports.at(-1)!.isIntersecting), {
      rootMargin: '20px',
    })
    if (fetchMoreRef.current) watch.observe(fetchMoreRef.current)
    return () => watch.disconnect()
  }, [])
  return { fetchMoreRef, scrollIsAtFetchMore }
}
