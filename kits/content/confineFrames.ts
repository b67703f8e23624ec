const isFrame = (element: Node): element is HTMLIFrameElement => element.nodeName === 'IFRAME'
const addressOf = (frame: Element) => new URL(frame.getAttribute('src') ?? '', location.href)

/** Frames without an address, or of stored text, would run on our own origin. */
export function dropOwnFrames(element: Node) {
  if (!isFrame(element)) return
  const src = element.getAttribute('src')?.trim()
  const address = src && URL.canParse(src, 'https://relative') && new URL(src, 'https://relative')
  // Some, such as "https:", are an address on an encrypted page alone.
  if (!address || !/^https?:$/.test(address.protocol) || !URL.canParse(src, location.href)) element.remove()
}

/** A text may allow its frame less. */
function confine(frame: Element, rights: string[]) {
  const wished = frame.getAttribute('sandbox')?.toLowerCase().split(/\s+/) ?? rights
  frame.setAttribute('sandbox', rights.filter((right) => wished.includes(right)).join(' '))
}

const rights = ['allow-scripts', 'allow-forms', 'allow-popups']

/** A file that a member has uploaded may be a page, and lie on our own host. */
export function confineOwnPages(element: Node) {
  if (isFrame(element) && addressOf(element).origin === location.origin) confine(element, rights)
}

const foreignRights = [...rights, 'allow-popups-to-escape-sandbox', 'allow-presentation', 'allow-same-origin']

/** After a click in it, another host's page could put itself in place of the client's. */
export function confineForeignPages(element: Node) {
  if (!isFrame(element)) return
  const { origin, pathname } = addressOf(element)
  const isPdf = /\.pdf$/i.test(pathname) // Chromium shows none in a sandbox
  if (origin !== location.origin && !isPdf) confine(element, foreignRights)
}
