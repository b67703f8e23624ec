import { type RefObject, useEffect } from 'react'

/** How far down they reach, in px. */
const heads = new Map<Element, number>()

const tell = () => document.documentElement.style.setProperty('--screen-head', `${Math.max(0, ...heads.values())}px`)

/** Where an element ends once its screen has slid in. */
function bottomOf(element: HTMLElement) {
  let bottom = element.offsetHeight
  for (let at: Element | null = element; at instanceof HTMLElement; at = at.offsetParent) bottom += at.offsetTop
  return bottom
}

/** Has notices that stay for long stand below an element at the top of its screen. */
export function useScreenHead(head: RefObject<HTMLElement | null>) {
  useEffect(() => {
    const element = head.current!
    const watch = new ResizeObserver(() => {
      // some make way while the screen is scrolled, and come back: no notice moves with them
      heads.set(element, Math.max(heads.get(element) ?? 0, bottomOf(element)))
      tell()
    })
    watch.observe(element)
    return () => {
      watch.disconnect()
      heads.delete(element)
      tell()
    }
  }, [head])
}
