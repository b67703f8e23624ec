import { Accessibility, type DragDropManager, Feedback, type FeedbackType } from '@dnd-kit/dom'
import { isSortable } from '@dnd-kit/dom/sortable'
import type { DragDropProvider } from '@dnd-kit/react'
import { type ComponentProps, useMemo } from 'react'
import { useTranslation } from '~/_translate/TranslationContext'

type Plugins = Extract<ComponentProps<typeof DragDropProvider>['plugins'], (...defaults: never) => unknown>
type Operation = Pick<DragDropManager['dragOperation'], 'source' | 'target'>

/**
 * The `plugins` of a `DragDropProvider`. They have screen readers tell how something is put in order, and where it is by now:
 * what is sorted has its name in `data`. A clone of it keeps its place free, unless the `feedback` is another one.
 */
export function useSpokenSorting(feedback: FeedbackType = 'clone') {
  const { translate } = useTranslation()
  return useMemo<Plugins>(() => {
    const tellPlace = ({ operation: { source, target } }: { operation: Operation }) => {
      if (!isSortable(source)) return
      const place = (isSortable(target) ? target : source).index + 1
      return translate('sorted_to_place', { _: '%{name}: place %{place}', name: source.data.name, place })
    }
    const spoken = Accessibility.configure({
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
