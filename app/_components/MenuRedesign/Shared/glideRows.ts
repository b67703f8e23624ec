import { glide, type Move } from '~/_helpers/glide'
import type { TreeItem, TreeRow } from './openRows'

export const ROW_HEIGHT = 40

type Row = Pick<TreeRow<TreeItem>, 'key' | 'item'>

/** Where rows were, by their key, and by the item's id for those that have another parent now. */
const placesOf = (rows: Row[]) =>
  new Map([
    ...rows.map(({ item }, place) => [item.id, place] as const),
    ...rows.map(({ key }, place) => [key, place] as const),
  ])

/**
 * Lets the drawn rows of a changed list glide from where they were seen, and new ones appear. `scrolled` is by how much
 * the list was scrolled with the change. The style sheet says how long it takes.
 */
export function glideRows(list: HTMLElement, oldRows: Row[], rows: Row[], scrolled: number) {
  const oldPlaces = placesOf(oldRows)
  const moves: Move[] = []
  for (const element of list.querySelectorAll<HTMLElement>('[data-index]')) {
    const place = Number(element.dataset.index)
    const { key, item } = rows[place]!
    const oldPlace = oldPlaces.get(key) ?? oldPlaces.get(item.id)
    const way = oldPlace === undefined ? undefined : (oldPlace - place) * ROW_HEIGHT + scrolled
    if (way !== 0) moves.push({ element, way })
  }
  glide(moves)
}
