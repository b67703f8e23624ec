/** A stored title as plain text: "&amp;" and the like stand for characters, and nothing in it is markup. */
export const decodeReferences = (text: string) =>
  text.includes('&')
    ? new DOMParser().parseFromString(text.replaceAll('<', '&lt;'), 'text/html').body.textContent
    : text
