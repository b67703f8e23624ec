import { bottomBar } from 'kits/toasts/bottomBar'
import { useEffect, useRef } from 'react'

/** Has toasts stand above an element at the window's foot, however high it grows. */
export function useClearOfToasts<Bar extends HTMLElement>() {
  const bar = useRef<Bar>(null)
  useEffect(() => {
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
