import { NO_WIDTH } from '../engine/caret'
import { release } from '../engine/restrain'
import { dropImages } from './dropImages'

/** Under this name the clipboard keeps the HTML as the editor had it; browsers and other programs alter the usual one. */
const OWN = 'application/x-editor-html'

/** Around a selection within one of these, only its formats are copied too. */
const HOLDERS = 'blockquote, div, h1, h2, h3, h4, h5, h6, li, p, pre, td, th'

function selectedHTML(area: HTMLElement) {
  const range = document.getSelection()!.getRangeAt(0)
  const { commonAncestorContainer: common } = range
  const copy = document.createElement('div')
  copy.append(range.cloneContents())
  let around = common instanceof Element ? common : common.parentElement!
  for (; around !== area && !around.matches(HOLDERS); around = around.parentElement!) {
    const shell = around.cloneNode() as Element
    shell.append(...copy.childNodes)
    copy.append(shell)
  }
  return release(copy.innerHTML).replaceAll(NO_WIDTH, '')
}

/** Copies what is selected so that the editor can paste it back unchanged. */
export function copySelection(area: HTMLElement, data: DataTransfer) {
  const html = selectedHTML(area)
  data.setData('text/plain', document.getSelection()!.toString())
  data.setData('text/html', html)
  data.setData(OWN, html)
}

/** The HTML, if it was copied from an editor. Anybody can write to the clipboard: it may hold more than an editor does. */
export function ownCopy(data: DataTransfer, isWantedImage: (address: string) => boolean) {
  const { body } = new DOMParser().parseFromString(data.getData(OWN), 'text/html')
  dropImages(body, isWantedImage)
  return body.innerHTML
}
