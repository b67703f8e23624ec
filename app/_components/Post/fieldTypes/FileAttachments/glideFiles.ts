import { flushSync } from 'react-dom'
import { glide } from '~/_helpers/glide'

/** Makes a change, after which the elements of the list glide to where they stand then. */
export function glideFiles(list: HTMLElement, change: () => void) {
  const topsOf = () => new Map([...list.children].map((element) => [element, element.getBoundingClientRect().top]))
  const before = topsOf()
  flushSync(change)
  glide(
    [...topsOf()].flatMap(([element, top]) => {
      const way = (before.get(element) ?? top) - top
      return way ? { element: element as HTMLElement, way } : []
    }),
  )
}
