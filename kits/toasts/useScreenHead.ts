import { createStore } from 'kits/react-tools/createStore'
import { useStore } from 'kits/react-tools/useStore'
import { type RefObject, useEffect } from 'react'

/** How far down they reach, in px. */
const heads = new Map<Element, number>()

/** No variable of the page: with each change the browser would style all of it anew. */
const lowest = createStore({ bottom: 0 })
const tell = () => lowest.set({ bottom: Math.max(0, ...heads.values()) })

/** Where the heads of the present screen end. */
export const useHeadBottom = () => useStore(lowest, ({ bottom }) => bottom)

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
