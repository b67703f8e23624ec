import { BLOCKS } from 'kits/content/blocks'

/** Lines that hold words alone. */
export const LINES = 'h1, h2, h3, h4, h5, h6, p'
/** What has no place in such a line. */
export const APART = `${BLOCKS}, hr`

/** Whatever is seen without being a letter, and an end of what is selected, as the component marks it for a moment. */
const THINGS = 'hr, iframe, img, table, video, [data-jodit-selection_marker]'

export const isEmpty = (element: Element) =>
  !/[^\s\u200b\ufeff]/.test(element.textContent!) && !element.querySelector(THINGS)

/** Puts blocks between the halves of a line, which ends at the place. Nothing is left of an empty half. */
export function splitLine(line: Element, place: Range, content: Node) {
  const rest = line.cloneNode() as Element
  place.setEnd(line, line.childNodes.length)
  rest.append(place.extractContents())
  line.after(content, rest)
  for (const half of [line, rest]) if (isEmpty(half)) half.remove()
}
