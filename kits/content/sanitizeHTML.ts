import DOMPurify, { type Config } from 'dompurify'
import { COURSE_WINDOW, LINK_FRAME } from 'kits/connected-pages/ownNames'
import { confineFrame, dropOwnFrames } from './confineFrames'
import { confineStyles } from './confineStyles'
import { dropHeavyStyles } from './dropHeavyStyles'
import { ignoreFrameset } from './ignoreFrameset'
import { isHarmless } from './isHarmless'

/** React would make it the title of the client's page. */
function dropTitle(element: Node) {
  if (element.nodeName === 'TITLE') element.parentNode?.removeChild(element)
}

/**
 * By these the client finds the shells around it, and its own frames and windows. Browsers put what has such a name in their
 * place.
 */
const ownNames = new RegExp(`^(nativeShell|desktopShell|VEXLO|${LINK_FRAME}|${COURSE_WINDOW}.*)$`)

/** What members have allowed the client isn't for the pages in its frames. */
const deviceFeatures = /camera|microphone|capture|geolocation|clipboard-read/i

const createPurifier = () => {
  const purifier = DOMPurify() // of its own, so that nobody else's rules reach it
  purifier.addHook('uponSanitizeElement', dropOwnFrames)
  purifier.addHook('uponSanitizeAttribute', (_, attribute) => {
    const { attrName, attrValue } = attribute
    if (/^(id|name)$/.test(attrName) && ownNames.test(attrValue)) attribute.keepAttr = false
    if (attrName === 'allow' && deviceFeatures.test(attrValue)) attribute.keepAttr = false
  })
  return purifier
}

const rules: Config = {
  ADD_TAGS: ['iframe'],
  // Every scheme but those that hold a script or a page. The purifier leaves out blanks first, as browsers do.
  ALLOWED_URI_REGEXP: /^(?!(?:javascript|vbscript|data):)/i,
  FORCE_BODY: true, // else a style sheet at the start is lost
  // These reach what isn't theirs: the layer above the page, and the client's dialogs.
  FORBID_ATTR: ['popover', 'popovertarget', 'command', 'commandfor', 'interestfor'],
}

const forShowing = createPurifier()
forShowing.addHook('uponSanitizeElement', confineStyles)
forShowing.addHook('uponSanitizeElement', dropTitle)
forShowing.addHook('afterSanitizeAttributes', confineFrame)
forShowing.addHook('afterSanitizeAttributes', (element) => {
  if (element.nodeName === 'IFRAME') element.setAttribute('loading', 'lazy') // a text may have hundreds
  // What leads away without the client's own handler, as in an image map, leaves the client alone.
  if (element.nodeName === 'AREA') element.setAttribute('target', '_blank')
  if (element.hasAttribute('target')) element.setAttribute('rel', 'noopener')
})
const showingRules: Config = {
  ...rules,
  ADD_ATTR: [
    ...['target', 'allow', 'allowfullscreen', 'frameborder', 'sandbox', 'scrolling', 'marginwidth', 'marginheight'],
    ...['hspace', 'vspace', 'bordercolor', 'frame', 'rules'],
  ],
}

/**
 * Stored HTML without anything that acts by itself. A form could ask for passwords in the tenant's name. `forbidden`
 * names more tags; what they hold stays.
 */
export const sanitizeHTML = (html: string, ...forbidden: string[]) =>
  forShowing.sanitize(ignoreFrameset(html), { ...showingRules, FORBID_TAGS: ['form', ...forbidden] })

/** Stored HTML without anything that acts by itself, as a tree. */
export function sanitizeToTree(stored: string) {
  const html = dropHeavyStyles(stored)
  if (isHarmless(html)) {
    const template = document.createElement('template')
    template.innerHTML = html
    return template.content
  }
  const wholeText = ignoreFrameset(html)
  const tree = forShowing.sanitize(wholeText, { ...showingRules, FORBID_TAGS: ['form'], RETURN_DOM_FRAGMENT: true })
  tree?.prepend(...tree.querySelectorAll('style')) // each holds for the whole text
  return tree
}

const forEditing = createPurifier()

/** Stored HTML for the editor, which must give back all that it got: what runs something goes, what only shows stays. */
export const sanitizeForEditing = (html: string) =>
  html && // of nothing the purifier makes a comment
  forEditing.sanitize(ignoreFrameset(html), {
    ...rules,
    ADD_TAGS: ['iframe', '#comment'],
    // Years of stored texts hold attributes that no list knows. Those that run something, or send a form of the client
    // elsewhere, go.
    ADD_ATTR: (name) => !/^(on.*|srcdoc|form|formaction)$/i.test(name),
  })
