/** To browsers a style sheet of this type is plain text. Its own type, if it has one, stands behind a blank. */
const OFF = 'text/plain'

/** Has style sheets hold for nothing, neither in the text nor on the page around it. */
export function switchOffStyles(root: ParentNode) {
  for (const style of root.querySelectorAll('style')) {
    const own = style.getAttribute('type')
    style.setAttribute('type', own === null ? OFF : `${OFF} ${own}`)
  }
}

/** The HTML with its style sheets as they were. */
export const switchOnStyles = (html: string) =>
  html.replace(/(<style\b(?:[^>"]|"[^"]*")*?) type="text\/plain(?: ([^"]*))?"/g, (_, start: string, own?: string) =>
    own === undefined ? start : `${start} type="${own}"`,
  )
