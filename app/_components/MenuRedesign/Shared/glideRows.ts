export const ROW_HEIGHT = 40

interface Row {
  key: string
}

const idOf = ({ key }: Row) => key.slice(key.lastIndexOf('/') + 1)

/** Where a row was in the older list; one that has another parent now is found too. */
function oldPlaceOf(row: Row, oldRows: Row[]) {
  const place = oldRows.findIndex(({ key }) => key === row.key)
  return place < 0 ? oldRows.findIndex((old) => idOf(old) === idOf(row)) : place
}

/**
 * Lets the drawn rows of a changed list glide from where they were seen, and new ones appear. `scrolled` is by how much
 * the list was scrolled with the change. The style sheet says how long it takes.
 */
export function glideRows(list: HTMLElement, oldRows: Row[], rows: Row[], scrolled: number) {
  const moved: HTMLElement[] = []
  for (const element of list.querySelectorAll<HTMLElement>('[data-index]')) {
    const place = Number(element.dataset.index)
    const oldPlace = oldPlaceOf(rows[place]!, oldRows)
    const way = (oldPlace - place) * ROW_HEIGHT + scrolled
    if (!way) continue
    moved.push(element)
    element.style.transition = 'none'
    if (oldPlace < 0) element.style.opacity = '0'
    else element.style.translate = `0 ${way}px`
  }
  if (moved.length) list.getBoundingClientRect() // the browser takes note of where they start
  for (const { style } of moved) style.transition = style.opacity = style.translate = ''
}
