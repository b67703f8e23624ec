import type { EditorEntity } from '../EditorServices'
import type { EditorEngine } from '../engine/EditorEngine'

export interface EditorAutocompleteProps {
  engine: EditorEngine
  onMentionSelect?: (member: EditorEntity) => void
  onHashtagSelect?: (tag: EditorEntity) => void
}

/** The menus that open at the caret while somebody types "@", "#" or ":". */
export const EditorAutocomplete = (_: EditorAutocompleteProps) => null
