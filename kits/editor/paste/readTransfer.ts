import { sanitizeForEditing } from 'kits/content/sanitizeHTML'
import type { EditorConfig } from '../config/buildEditorConfig'
import { cleanPastedHTML } from './cleanPastedHTML'
import { imagesAsFiles } from './imagesAsFiles'
import { ownCopy } from './ownCopy'
import { isPicture, pastedFiles } from './pastedFiles'
import { plainTextToHTML } from './plainTextToHTML'

interface Pasted {
  images: File[]
  html: string
  isFromElsewhere: boolean
}

/** What an editor of this configuration takes of a paste or a drop: images, or else HTML that is safe. */
export function readTransfer(data: DataTransfer, config: EditorConfig): Pasted {
  const { imagePaste, wordAllowedStyleProps, events } = config
  // Files need somebody who stores them: their addresses end with the page.
  const takesFiles = imagePaste && !!events.onImageInsert
  const images = takesFiles ? pastedFiles(data).filter(isPicture) : []
  if (images.length) return { images, html: '', isFromElsewhere: true }

  const own = ownCopy(data, (address) => takesFiles || !/^(blob|data):/.test(address))
  if (own) return { images, html: sanitizeForEditing(own), isFromElsewhere: false }

  const isWantedImage = (address: string) =>
    /^https?:/.test(address) ? imagePaste : takesFiles && address.startsWith('data:image/')
  const html = cleanPastedHTML(data.getData('text/html'), wordAllowedStyleProps, isWantedImage)
  if (html) return { images, html: imagesAsFiles(html), isFromElsewhere: true }
  return { images, html: plainTextToHTML(data.getData('text/plain')), isFromElsewhere: false }
}
