import DOMPurify from 'dompurify'

/**
 * Stored HTML without anything that acts by itself. A form could ask for passwords in the tenant's name, and a style
 * sheet would reach the whole page. `forbidden` names more tags; what they hold stays.
 */
export const sanitizeHTML = (html: string, ...forbidden: string[]) =>
  DOMPurify.sanitize(html, { FORBID_TAGS: ['form', 'style', ...forbidden] })
