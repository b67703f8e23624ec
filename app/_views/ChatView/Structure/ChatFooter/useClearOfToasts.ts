import { bottomBar } from 'kits/toasts/bottomBar'
import { useLayoutEffect, useRef } from 'react'

/** Has toasts stand above an element at the window's foot, however high it grows. */
export function useClearOfToasts<Bar extends HTMLElement>() {
  const bar = useRef<Bar>(null)
  // ended with the bar itself: a frame between that and a mere effect's end would tell of one that has gone
  useLayoutEffect(() => {
    const watch = new ResizeObserver(() =>
      bottomBar.set({ height: window.innerHeight - bar.current!.getBoundingClientRect().top }),
    )
    watch.observe(bar.current!)
    return () => {
      watch.disconnect()
      bottomBar.set({ height: undefined })
    }
  }, [])
  return bar
}
