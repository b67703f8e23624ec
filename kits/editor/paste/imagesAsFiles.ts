import { showLocalFile } from '../localFiles'

/** The image that an address holds in itself, as a file of this page. */
function toFile(address: string) {
  const [head = '', body = ''] = address.slice('data:'.length).split(',')
  const isBase64 = head.endsWith(';base64')
  const bytes = isBase64 ? Uint8Array.from(atob(body), (letter) => letter.charCodeAt(0)) : decodeURIComponent(body)
  return showLocalFile(new Blob([bytes], { type: head.split(';')[0] }))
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
