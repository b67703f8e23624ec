/** The style that is written in an editor's HTML, line by line. */
export function styleOf(html: string) {
  const lines = html.replace(/<br[^>]*>(?!<\/)|<\/(?:p|div|li|h\d|pre)>/gi, '$&\n')
  const text = new DOMParser().parseFromString(lines, 'text/html').body.textContent
  return text.replaceAll('\u00a0', ' ').trim()
}

/** Shows a style in the editor. Stored ones may still hold what an editor's HTML encodes, such as "&amp;". */
export function htmlOf(style: string) {
  const text = style.replace(/&(?!(?:amp|lt|gt|quot|nbsp|#\d+);)/g, '&amp;').replaceAll('<', '&lt;')
  const lines = text.replace(/ (?= )/g, '&nbsp;').split('\n') // indents are seen
  return text && lines.map((line) => `<p>${line || '<br>'}</p>`).join('')
}
