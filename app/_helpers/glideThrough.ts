import { flushSync } from 'react-dom'
import { glide } from './glide'

/**
 * Makes a change, after which elements glide to where they stand then. They are found before and after it; one with an id
 * may be drawn anew meanwhile.
 */
export function glideThrough(change: () => void, find: () => Iterable<Element>) {
  const topsOf = () => [...find()].map((element) => [element, element.getBoundingClientRect().top] as const)
  const nameOf = (element: Element) => element.id || element
  const before = new Map(topsOf().map(([element, top]) => [nameOf(element), top]))
  flushSync(change)
  glide(
    topsOf().flatMap(([element, top]) => {
      const way = (before.get(nameOf(element)) ?? top) - top
      return way ? { element: element as HTMLElement, way } : []
    }),
  )
}
