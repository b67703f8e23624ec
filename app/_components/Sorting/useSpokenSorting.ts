import { Accessibility, type DragDropManager, Feedback, type FeedbackType } from '@dnd-kit/dom'
import { isSortable } from '@dnd-kit/dom/sortable'
import type { DragDropProvider } from '@dnd-kit/react'
import { type ComponentProps, useId, useMemo } from 'react'
import { useTranslation } from '~/_translate/TranslationContext'

type Plugins = Extract<ComponentProps<typeof DragDropProvider>['plugins'], (...defaults: never) => unknown>
interface Step {
  operation: Pick<DragDropManager['dragOperation'], 'source' | 'target'>
  canceled?: boolean
}

/** While something is sorted by keyboard, it keeps the focus, and the keys are for nothing else. */
class AccessibleSorting extends Accessibility {
  constructor(manager: DragDropManager, options?: ConstructorParameters<typeof Accessibility>[1]) {
    super(manager, options)
    this.registerEffect(() => {
      const { source, activatorEvent, status } = manager.dragOperation
      if (status.idle || !(activatorEvent instanceof KeyboardEvent)) return
      // browsers take the focus from what is moved within the page, and each step moves it
      const moves = new MutationObserver(() => {
        if (document.activeElement !== document.body) return
        const handle = source?.handle ?? source?.element
        if (handle instanceof HTMLElement) handle.focus({ preventScroll: true })
      })
      moves.observe(document.body, { childList: true, subtree: true })
      const keepKey = (event: KeyboardEvent) => status.dragging && event.stopPropagation() // Escape would close a dialog
      document.addEventListener('keydown', keepKey, true)
      return () => {
        setTimeout(() => moves.disconnect()) // it is moved once more
        document.removeEventListener('keydown', keepKey, true)
      }
    })
  }
}

/**
 * The `plugins` of a `DragDropProvider`. They have screen readers tell how something is put in order, and where it is by now:
 * what is sorted has its name in `data`. A clone of it keeps its place free, unless the `feedback` is another one.
 */
export function useSpokenSorting(feedback: FeedbackType = 'clone') {
  const { translate } = useTranslation()
  const id = useId()
  return useMemo<Plugins>(() => {
    const tellPlace = ({ operation: { source, target }, canceled }: Step) => {
      if (!isSortable(source)) return
      // a place that was said last would be left out, and one on the way to it said late instead
      const said = document.getElementById(`dnd-kit-announcement-${id}`)?.firstChild
      if (said) said.nodeValue = ''
      const index = canceled ? source.initialIndex : (isSortable(target) ? target : source).index
      return translate('sorted_to_place', { _: '%{name}: place %{place}', name: source.data.name, place: index + 1 })
    }
    const spoken = AccessibleSorting.configure({
      id,
      announcements: { dragstart: tellPlace, dragover: tellPlace, dragend: tellPlace },
      screenReaderInstructions: {
        draggable: translate('how_to_sort', {
          _: 'Press space to pick it up, move it with the arrow keys and drop it with space. Escape takes it back.',
        }),
      },
    })
    return (plugins) => [
      ...plugins.filter((plugin) => plugin !== Accessibility && plugin !== Feedback),
      spoken,
      Feedback.configure({ feedback }),
    ]
  }, [translate, feedback, id])
}
