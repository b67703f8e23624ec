import { BLOCKS } from 'kits/content/blocks'
import { dropHeavyStyles } from 'kits/content/dropHeavyStyles'
import { isPage } from 'kits/content/isPage'
import { writtenText } from 'kits/content/writtenText'

const parse = (html: string) => new DOMParser().parseFromString(html, 'text/html') // there nothing runs or loads

/** What is sent for a typed text. Its line breaks stay as they are: readers see them. */
export function toHTML(text: string) {
  const box = document.createElement('div')
  box.textContent = text
  return box.innerHTML
}

/** The text that `toHTML` was given, with the blanks at its ends. */
export const toTypedText = (html: string) => parse(`<body>${html}`).body.textContent

/** The words and lines of a message, to be written on as plain text. */
export function toPlainText(html: string) {
  const lines: string[] = []
  let line: string | undefined
  const endLine = () => {
    if (line !== undefined) lines.push(line)
    line = undefined
  }
  const read = (node: Node) => {
    if (node instanceof Text) {
      const text = node.parentElement?.closest('pre') ? node.data : writtenText(node)
      if (text) line = (line ?? '') + text
    } else if (node.nodeName === 'BR') {
      line ??= ''
      endLine()
    } else if (node instanceof Element && !node.matches('style, script')) {
      const isBlock = node.matches(BLOCKS)
      if (isBlock) endLine()
      node.childNodes.forEach(read)
      if (isBlock) endLine()
    }
  }
  read(parse(dropHeavyStyles(html)).body)
  endLine()
  return lines.join('\n').trim()
}

/** Whether a message was written as plain text, whose blanks mean something. */
export const isTyped = (html: string) => !/<\w/.test(html)

/** A message for the rich-text editor, which would take a typed line break for a blank, and a blank at its end for nothing. */
export function toEditorHTML(html: string) {
  if (isPage(html)) return html
  if (isTyped(html)) {
    const text = html.replace(/ $/gm, '&nbsp;')
    return text.replace(/\n$/, '\n\n').replaceAll('\n', '<br>') // a line that is only begun takes two
  }
  const { head, body } = parse(html)
  const walker = document.createTreeWalker(body, NodeFilter.SHOW_TEXT)
  const texts: Text[] = []
  while (walker.nextNode()) texts.push(walker.currentNode as Text)
  for (const text of texts) {
    const lines = writtenText(text).split('\n')
    if (lines.length === 1 || text.parentElement?.closest('pre')) continue
    text.replaceWith(...lines.flatMap((line, at) => (at ? [document.createElement('br'), line] : [line])))
  }
  return (head.innerHTML + body.innerHTML).replace(/ (?=(<\/\w+>)*$)/, '&nbsp;')
}

/** A message without a word isn't sent. */
export const isEmpty = (html: string) => !parse(html).body?.textContent.trim()

/** Whether readers would see the same message. */
export const isSameMessage = (one: string, other: string) => toCompared(one) === toCompared(other)
const toCompared = (html: string) => (isPlain(html) ? toPlainText(html) : toEditorHTML(html))

/** Whether a message holds nothing that plain text would lose. */
export const isPlain = (html: string) =>
  isTyped(html) ||
  [...parse(html).querySelectorAll('*')].every(
    (element) => element.matches('html, head, body, p, div, br') && !element.attributes.length,
  )
