import { showLocalFile } from '../localFiles'

/** Letter by letter: whoever asks an iterator for each waits seconds for a few photos. */
function readBytes(letters: string) {
  const bytes = new Uint8Array(letters.length)
  for (let at = 0; at < letters.length; at++) bytes[at] = letters.charCodeAt(at)
  return bytes
}

/** The image that an address holds in itself, as a file of this page. */
function toFile(address: string) {
  const [head = '', body = ''] = address.slice('data:'.length).split(',')
  const isBase64 = head.endsWith(';base64')
  const content = isBase64 ? readBytes(atob(body)) : decodeURIComponent(body)
  return showLocalFile(new Blob([content], { type: head.split(';')[0] }))
}

/** Images that the HTML holds as data become files of this page, which their owner can upload. */
export const imagesAsFiles = (html: string) =>
  html.replace(/(<img[^>]* src=")(data:[^"]+)/g, (whole, before: string, address: string) => {
    try {
      return before + toFile(address)
    } catch {
      return whole
    }
  })
