import DOMPurify, { type Config } from 'dompurify'

const purifier = DOMPurify() // of its own, so that nobody else's rules reach it

/** Frames of pages run on their own origin; those of other addresses, or of stored text, would run on ours. */
purifier.addHook('uponSanitizeAttribute', (element, attribute) => {
  if (element.nodeName !== 'IFRAME' || attribute.attrName !== 'src') return
  const address =
    URL.canParse(attribute.attrValue, 'https://relative') && new URL(attribute.attrValue, 'https://relative')
  if (!address || !/^https?:$/.test(address.protocol)) attribute.keepAttr = false
})

const rules: Config = {
  ADD_TAGS: ['iframe'],
  // Years of stored texts hold attributes that no list knows. Those that run something go; values are checked below.
  ADD_ATTR: (name) => !/^on|^srcdoc$/i.test(name),
  // Every scheme but those that hold a script or a page. The purifier leaves out blanks first, as browsers do.
  ALLOWED_URI_REGEXP: /^(?!(?:javascript|vbscript|data):)/i,
}

/**
 * Stored HTML without anything that acts by itself. A form could ask for passwords in the tenant's name, and a style
 * sheet would reach the whole page. `forbidden` names more tags; what they hold stays.
 */
export const sanitizeHTML = (html: string, ...forbidden: string[]) =>
  purifier.sanitize(html, { ...rules, FORBID_TAGS: ['form', 'style', ...forbidden] })

/** The same for the editor, which must give back all that it got: what only shows stays. */
export const sanitizeForEditing = (html: string) => purifier.sanitize(html, { ...rules, FORCE_BODY: true })
