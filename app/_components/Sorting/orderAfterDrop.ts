import type { DragEndEvent } from '@dnd-kit/dom'
import { isSortable } from '@dnd-kit/dom/sortable'
import { arrayMove, move } from '@dnd-kit/helpers'

/** The items once one of them was dropped. Beside them all it keeps the place where it was shown last. */
export function orderAfterDrop<Item extends { id: string | number }>(items: Item[], event: DragEndEvent) {
  const { source, target } = event.operation
  if (event.canceled) return items
  if (target || !isSortable(source)) return move(items, event)
  return arrayMove(items, source.initialIndex, source.index)
}
