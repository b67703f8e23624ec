import { useLayoutEffect } from 'react'

let mounted = 0

const change = (by: 1 | -1) => {
  mounted += by
  const spinner = document.getElementById('global-loader-container')
  if (!spinner) return
  spinner.style.opacity = mounted ? '1' : '0'
  spinner.style.visibility = mounted ? 'visible' : 'hidden' // or it would turn for ever, and keep a phone's processor awake
  spinner.style.transitionDelay = mounted ? '150ms' : '' // code that comes at once leaves no flash of a spinner
}

/** Draws nothing itself: while one is on the page, the spinner shows that came with the page. */
export function GlobalLoader() {
  useLayoutEffect(() => {
    change(1)
    return () => change(-1)
  }, [])
  return null
}
