import { useLayoutEffect } from 'react'

let mounted = 0

const change = (by: 1 | -1) => {
  mounted += by
  const spinner = document.getElementById('global-loader-container')
  if (spinner) spinner.style.opacity = mounted ? '1' : '0'
}

/** Draws nothing itself: while one is on the page, the spinner shows that came with the page. */
export function GlobalLoader() {
  useLayoutEffect(() => {
    change(1)
    return () => change(-1)
  }, [])
  return null
}
