import { useEffect, useRef } from 'react'

/** Has toasts stand above an element at the window's foot, however high it grows. */
export function useClearOfToasts<Bar extends HTMLElement>() {
  const bar = useRef<Bar>(null)
  useEffect(() => {
    const { style } = document.documentElement
    const watch = new ResizeObserver(() => {
      const height = window.innerHeight - bar.current!.getBoundingClientRect().top
      style.setProperty('--bottom-bar', `calc(${height}px - env(safe-area-inset-bottom, 0px))`)
    })
    watch.observe(bar.current!)
    return () => {
      watch.disconnect()
      style.removeProperty('--bottom-bar')
    }
  }, [])
  return bar
}
