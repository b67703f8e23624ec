import { Accessibility, type DragDropManager } from '@dnd-kit/dom'
import { isSortable } from '@dnd-kit/dom/sortable'
import { useMemo } from 'react'
import { useTranslation } from '~/_translate/TranslationContext'

type Operation = Pick<DragDropManager['dragOperation'], 'source' | 'target'>

/**
 * Has screen readers tell how something is put in order, and where it is by now: for `plugins` of a `DragDropProvider`. What
 * is sorted has its name in `data`.
 */
export function useSpokenSorting() {
  const { translate } = useTranslation()
  return useMemo(() => {
    const tellPlace = ({ operation: { source, target } }: { operation: Operation }) => {
      if (!isSortable(source)) return
      const place = (isSortable(target) ? target : source).index + 1
      return translate('sorted_to_place', { name: source.data.name, place, _: '%{name}: place %{place}' })
    }
    return Accessibility.configure({
      announcements: { dragstart: tellPlace, dragover: tellPlace, dragend: tellPlace },
      screenReaderInstructions: {
        draggable: translate('how_to_sort', {
          _: 'Press space to pick it up, move it with the arrow keys and drop it with space. Escape takes it back.',
        }),
      },
    })
  }, [translate])
}
