/**
 * A stored title as plain text: "&amp;" and the like stand for characters, and nothing in it is markup. Where it comes in a
 * JSON value, one like "2026" may be a number.
 */
export function decodeReferences(title: string | number) {
  const text = String(title)
  if (!text.includes('&')) return text
  return new DOMParser().parseFromString(text.replaceAll('<', '&lt;'), 'text/html').body.textContent
}
