import { confineFrame, isDocumentFrame } from 'kits/content/confineFrames'

/** To browsers a style sheet of this type is plain text. Its own type, if it has one, stands behind a blank. */
const OFF = 'text/plain'

function switchOff(style: Element) {
  const own = style.getAttribute('type')
  style.setAttribute('type', own === null ? OFF : `${OFF} ${own}`)
}
const switchOnStyles = (html: string) =>
  html.replace(/(<style\b(?:[^>"]|"[^"]*")*?) type="text\/plain(?: ([^"]*))?"/g, (_, start: string, own?: string) =>
    own === undefined ? start : `${start} type="${own}"`,
  )

/** Marks a frame whose sandbox is ours. The text's own one, if it has any, stands here behind a blank. */
const MARK = 'data-own-sandbox'

/** Marks a frame that holds a document: `areaLook` has a box of its own there. */
const DOCUMENT = 'data-own-document'

function confine(frame: Element) {
  const own = frame.getAttribute('sandbox')
  confineFrame(frame)
  if (frame.hasAttribute(MARK)) return // it was dragged here from another editor
  frame.setAttribute(MARK, own === null ? '' : ` ${own}`)
  if (!isDocumentFrame(frame)) return
  frame.setAttribute('sandbox', '') // nobody sees what is in there
  frame.setAttribute(DOCUMENT, '')
}
function releaseFrame(tag: string) {
  const attribute = / ([^\s="]+)="([^"]*)"/g // one after the other: a value may look like another attribute
  const [, , own] = [...tag.matchAll(attribute)].find(([, name]) => name === MARK) ?? []
  if (own === undefined) return tag
  return tag.replace(attribute, (whole, name: string) => {
    if (name === MARK || name === DOCUMENT) return ''
    return name === 'sandbox' ? own && ` sandbox="${own.slice(1)}"` : whole
  })
}

/** Has what acts by itself in a text leave the page around it alone: style sheets hold for nothing, frames are confined. */
export function restrain(root: ParentNode) {
  for (const style of root.querySelectorAll('style')) switchOff(style)
  for (const frame of root.querySelectorAll('iframe')) confine(frame)
}

/** The HTML as it was before. */
export const release = (html: string) =>
  switchOnStyles(html).replace(/<iframe\b(?:[^>"]|"[^"]*")*>/g, (tag) => releaseFrame(tag))
