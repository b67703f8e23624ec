import { faChevronDown } from '@fortawesome/free-solid-svg-icons/faChevronDown'
import { faLock } from '@fortawesome/free-solid-svg-icons/faLock'
import { faPen } from '@fortawesome/free-solid-svg-icons/faPen'
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { GlyphDrawing } from 'kits/icons/glyphs/GlyphDrawing'
import { glyphOf, type IconDefinition } from 'kits/icons/glyphs/IconDefinition'

const drawing = (icon: IconDefinition) => () => <GlyphDrawing glyph={glyphOf(icon)} height="0.875rem" />

export const PopupIcon = drawing(faChevronDown)
/** A field that nobody changes. */
export const LockIcon = drawing(faLock)
/** A locked field that can be opened for a change. */
export const ChangeIcon = drawing(faPen)
export const CloseIcon = drawing(faXmark)
