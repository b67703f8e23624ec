import { isEditorEmpty } from 'jodit/esm/plugins/placeholder/placeholder.js'
import type { IJodit } from './component'

/** Marks the area while it is empty, for the style that shows its placeholder. */
export function markEmptyText({ editor: area, events }: IJodit) {
  const mark = () => area.toggleAttribute('data-empty', isEditorEmpty(area))
  area.addEventListener('input', mark)
  events.on('change internalChange', mark)
  mark()
}
