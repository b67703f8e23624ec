import { Accessibility, type DragDropManager, Feedback, type FeedbackType } from '@dnd-kit/dom'
import { isSortable } from '@dnd-kit/dom/sortable'
import type { DragDropProvider } from '@dnd-kit/react'
import { type ComponentProps, useMemo } from 'react'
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
    const { dragOperation } = manager
    const isByKeyboard = () => dragOperation.activatorEvent instanceof KeyboardEvent
    this.registerEffect(() => {
      const { source, status } = dragOperation
      if (status.idle || !isByKeyboard() || !isSortable(source)) return
      // with each change of these it has been moved within the page, which takes the focus from it
      void [source.index, source.status]
      const handle = source.handle ?? source.element
      if (handle instanceof HTMLElement) queueMicrotask(() => handle.focus({ preventScroll: true }))
    })
    this.registerEffect(() => {
      // Escape would close a dialog
      const keepKey = (event: KeyboardEvent) =>
        dragOperation.status.dragging && isByKeyboard() && event.stopPropagation()
      document.addEventListener('keydown', keepKey, true)
      return () => document.removeEventListener('keydown', keepKey, true)
    })
  }
}

/**
 * The `plugins` of a `DragDropProvider`. They have screen readers tell how something is put in order, and where it is by now:
 * what is sorted has its name in `data`. A clone of it keeps its place free, unless the `feedback` is another one.
 */
export function useSpokenSorting(feedback: FeedbackType = 'clone') {
  const { translate } = useTranslation()
  return useMemo<Plugins>(() => {
    const tellPlace = ({ operation: { source, target }, canceled }: Step) => {
      if (!isSortable(source)) return
      const index = canceled ? source.initialIndex : (isSortable(target) ? target : source).index
      return translate('sorted_to_place', { _: '%{name}: place %{place}', name: source.data.name, place: index + 1 })
    }
    const spoken = AccessibleSorting.configure({
      debounce: 0, // else a place on the way would be said after the last one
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
  }, [translate, feedback])
}
