import type { FileItem } from './FileItem'

/** What a post keeps of a list. */
export const contentOf = (items: FileItem[]) =>
  JSON.stringify(
    items.flatMap(({ deleted, id, note, thumbnailUrl, required, inline }) =>
      deleted ? [] : [[id, note, thumbnailUrl, required, inline]],
    ),
  )

/** The owner's list, with what was taken out still in its place, to be brought back. */
export function keepRemoved(own: FileItem[], given: FileItem[]) {
  const next = [...given]
  const placeOf = (item?: FileItem) => next.findIndex(({ id }) => id === item?.id)
  own.forEach((item, index) => {
    if (!item.deleted || placeOf(item) >= 0) return
    const neighbour = own.slice(0, index).findLast((before) => placeOf(before) >= 0)
    next.splice(placeOf(neighbour) + 1, 0, item)
  })
  return next
}

/**
 * Where a file belongs that was chosen after the one with the id `after`: behind that, or at the end if it has gone. What
 * was chosen for an empty list comes first.
 */
export function insertAfter<Item extends { id: number | string }>(items: Item[], item: Item, after?: number | string) {
  const place = after === undefined ? 0 : items.findIndex(({ id }) => id === after) + 1 || items.length
  return items.toSpliced(place, 0, item)
}

/** Brings a file before or behind its next neighbour that is shown; at the end of the list nothing changes. */
export function moveFile(items: FileItem[], id: number, step: 1 | -1, isShown: (item: FileItem) => boolean) {
  const from = items.findIndex((item) => item.id === id)
  let to = from + step
  while (items[to] && !isShown(items[to]!)) to += step
  return items[to] ? items.toSpliced(from, 1).toSpliced(to, 0, items[from]!) : items
}

/** Puts the files of `order` into the places that they have between them. */
export function reorderFiles(items: FileItem[], order: FileItem[]) {
  const rest = [...order]
  return items.map((item) => (order.includes(item) ? rest.shift()! : item))
}
