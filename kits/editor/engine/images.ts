import type { EditorEvents } from '../config/buildEditorConfig'
import { showLocalFile } from '../localFiles'
import type { IJodit } from './component'
import { editAsStep } from './editAsStep'

/** Puts images in place of the selection, or at the caret, and tells their owner, who may have files to upload. */
export function insertImages(editor: IJodit, addresses: string[], { onImageInsert }: EditorEvents) {
  const images = addresses.map((src) => {
    const image = editor.createInside.element('img')
    image.className = 'fr-dii'
    image.setAttribute('src', src)
    return image
  })
  editAsStep(editor, () => {
    const together = editor.createInside.fragment()
    together.append(...images) // one by one they would get places for the caret between them
    editor.selection.insertNode(together, true, false)
  })
  onImageInsert?.(images)
}

const isImage = ({ type }: File) => type.startsWith('image/')

/** Shows image files from where they are. */
export function insertImageFiles(editor: IJodit, files: Iterable<File>, events: EditorEvents) {
  const images = [...files].filter(isImage)
  if (!images.length) return
  events.onBeforePasteUpload?.()
  insertImages(editor, images.map(showLocalFile), events)
}

/** Notices images that have gone from the text, however that came about. */
export function watchImages(area: HTMLElement, onRemove: (src: string) => void) {
  const imagesNow = () => [...area.querySelectorAll('img')]
  const sourceOf = (image: HTMLImageElement) => image.getAttribute('src') ?? ''
  let known = imagesNow()
  return {
    /** What the owner set himself is no news. */
    renew() {
      known = imagesNow()
    },
    compare() {
      const before = known
      known = imagesNow()
      const left = new Set(known.map(sourceOf)) // undoing may draw them anew
      const gone = new Set(before.filter((image) => !area.contains(image)).map(sourceOf))
      for (const src of gone) if (src && !left.has(src)) onRemove(src)
    },
  }
}

/** Resizing sets a width alone, so that the picture keeps its proportions on narrow screens too. */
export function freeHeights(editor: IJodit) {
  editor.editor.addEventListener('changesize', ({ target }) => {
    if (editor.isLocked && target instanceof HTMLImageElement) target.style.height = ''
  })
}

/** The component does so only some time after a picture has come. Until then a press would leave the text without a caret. */
export function selectPressedImages({ editor: area, selection }: IJodit) {
  area.addEventListener('mousedown', ({ target }) => {
    if (target instanceof HTMLImageElement) selection.select(target)
  })
}
