import type { IJodit } from './component'

/**
 * The handles of a picture and the line of a table's column hear of the release wherever it happens. Over a disabled button
 * browsers tell nobody else, and the picture would go on following the mouse.
 */
export const holdDragged = ({ container }: IJodit) =>
  container.addEventListener('pointerdown', ({ target, pointerId }) => {
    const dragged = (target as Element).closest('.jodit-resizer > div, .jodit-table-resizer')
    dragged?.setPointerCapture(pointerId)
  })
