import { sanitizeForEditing } from 'kits/content/sanitizeHTML'
import { readWordListItems, wrapWordListItems } from '../engine/wordLists'
import { dropImages } from './dropImages'
import { keepBlanks } from './keepBlanks'
import { keepStyles } from './keepStyles'

const UNWANTED =
  'base, canvas, embed, input, link, meta, noscript, object, progress, script, select, style, svg, template, textarea, title'
/** Without their attributes, or away from their page, these say nothing. */
const EMPTY_SHELLS = 'a:not([href]), button, fieldset, font:not([color]), form, label, span:not([class], [style])'
const ATTRIBUTES =
  /^(align|allow|allowfullscreen|alt|class|colspan|color|controls|height|href|rowspan|src|start|style|type|valign|width)$/

/**
 * HTML that was copied elsewhere: what it says, with hardly any of its looks, which would stay behind when ours change.
 * Of a word processor's inline styles only `wordStyles` stay.
 */
export function cleanPastedHTML(html: string, wordStyles: string[], isWantedImage: (address: string) => boolean) {
  const isFromWordProcessor = /\bmso-|\bclass="?Mso|<\/?o:p>|name="?generator"?[^>]*office/i.test(html)
  const { body } = new DOMParser().parseFromString(html, 'text/html') // there nothing runs or loads
  const all = <Found extends Element>(selector: string) => [...body.querySelectorAll<Found>(selector)]

  const unwrap = (element: Element) => element.replaceWith(...element.childNodes)

  for (const element of all(UNWANTED)) element.remove()
  const comments = body.ownerDocument.createNodeIterator(body, NodeFilter.SHOW_COMMENT)
  for (let comment = comments.nextNode(); comment; comment = comments.nextNode()) (comment as Comment).remove()
  // some pages wrap all that is copied in such an element
  for (const bold of all<HTMLElement>('b')) if (bold.style.fontWeight === 'normal') unwrap(bold)
  dropImages(body, isWantedImage)
  keepBlanks(body)
  const lists = readWordListItems(body)
  for (const element of all<HTMLElement>('*')) {
    for (const { name } of [...element.attributes]) if (!ATTRIBUTES.test(name)) element.removeAttribute(name)
    const classes = [...element.classList].filter((name) => name.startsWith('fr-'))
    if (classes.length) element.className = classes.join(' ')
    else element.removeAttribute('class')
    keepStyles(element, isFromWordProcessor ? wordStyles : undefined)
  }
  wrapWordListItems(lists)
  for (const shell of all(EMPTY_SHELLS)) unwrap(shell)
  return sanitizeForEditing(body.innerHTML.trim())
}
