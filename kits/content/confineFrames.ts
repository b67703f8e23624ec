const isFrame = (element: Node): element is HTMLIFrameElement => element.nodeName === 'IFRAME'
const addressOf = (frame: Element) => new URL(frame.getAttribute('src') ?? '', location.href)

/** Whether a frame of a text holds a PDF document: not every browser shows these in a sandbox. */
export const isDocumentFrame = (element: Element) => isFrame(element) && /\.pdf$/i.test(addressOf(element).pathname)

/** Frames without an address, or of stored text, would run on our own origin. */
export function dropOwnFrames(element: Node) {
  if (!isFrame(element)) return
  const src = element.getAttribute('src')?.trim()
  const address = src && URL.canParse(src, 'https://relative') && new URL(src, 'https://relative')
  // Some, such as "https:", are an address on an encrypted page alone.
  if (!address || !/^https?:$/.test(address.protocol) || !URL.canParse(src, location.href)) element.remove()
}

/** A file that a member has uploaded may be a page, and lie on our own host. */
const ownRights = ['allow-scripts', 'allow-forms', 'allow-popups']
/** What films, maps and other pages of other hosts need. */
export const foreignRights = [
  ...ownRights,
  ...['allow-popups-to-escape-sandbox', 'allow-presentation', 'allow-same-origin'],
  // on phones films turn with the screen that they fill; players may ask who is signed in with them
  ...['allow-orientation-lock', 'allow-storage-access-by-user-activation'],
]

/**
 * Without a sandbox, a page could put itself in place of the client's after a click in it. A text may allow its frame
 * less.
 */
export function confineFrame(element: Node) {
  if (!isFrame(element)) return
  const rights = addressOf(element).origin === location.origin ? ownRights : foreignRights
  const wished = element.getAttribute('sandbox')?.toLowerCase().split(/\s+/) ?? rights
  element.setAttribute('sandbox', rights.filter((right) => wished.includes(right)).join(' '))
}
