const tag =
  'a|b|blockquote|br|code|div|em|font|h[1-6]|hr|i|img|li|ol|p|pre|s|span|strong|sub|sup|table|tbody|td|tfoot|th|thead|tr|u|ul'
const value = '[^"<>]*"'
const attribute = [
  `(?:align|alt|bgcolor|border|cellpadding|cellspacing|class|colspan|height|rel|rowspan|style|title|width)="${value}`,
  `(?:href|src)="(?:https?:|mailto:|tel:|/|INLINE_IMAGE:)${value}`,
  'id="[a-z\\d-]*"',
  'target="_blank"',
].join('|')
const harmlessTag = new RegExp(`</?(?:${tag})(?: (?:${attribute}))*>`, 'g')

/**
 * Whether a text is made of nothing but tags that only show something, each written out in the plainest way. Most texts
 * are, and needn't go through the purifier, which takes longer than all else that happens to them.
 */
export const isHarmless = (html: string) => !html.replace(harmlessTag, '').includes('<')
