import { BLOCKS } from 'kits/content/blocks'

/** The caret, or what is selected, if that is in the area. */
export function selectedIn(area: HTMLElement) {
  const selection = document.getSelection()
  const range = selection?.rangeCount ? selection.getRangeAt(0) : undefined
  return range && area.contains(range.commonAncestorContainer) ? range : undefined
}

/** Makes one of the texts that stand side by side. The caret stays where it is, which WebKit forgets. */
export function mergeTexts(area: HTMLElement) {
  const caret = selectedIn(area)?.cloneRange()
  area.normalize()
  const selection = document.getSelection()
  if (caret?.collapsed && selection?.anchorNode !== caret.startContainer)
    selection?.collapse(caret.startContainer, caret.startOffset)
}

/** The innermost element around a node, or the node itself, that a selector means. */
export const closest = <Found extends Element = HTMLElement>(node: Node | null | undefined, selector: string) =>
  (node instanceof Element ? node : node?.parentElement)?.closest<Found>(selector) ?? undefined

export function blockAround(area: HTMLElement, node: Node | null) {
  const block = closest(node, BLOCKS)
  return block && block !== area && area.contains(block) ? block : undefined
}

/** The innermost link or cell around the caret, or whatever else a selector means. */
export function aroundCaret<Found extends Element = HTMLElement>(area: HTMLElement, selector: string) {
  const found = closest<Found>(selectedIn(area)?.startContainer, selector)
  return found && area.contains(found) ? found : undefined
}

/** The innermost block around the caret. */
export function blockAtCaret(area: HTMLElement) {
  const caret = selectedIn(area)
  return caret && blockAround(area, caret.startContainer)
}

/** Whether no line of text goes on in it: a table, a film. */
export const isClosed = (node?: Node | null): node is HTMLElement =>
  node instanceof HTMLElement && node.matches('audio, hr, iframe, table, video')

/** Whether a node belongs into a line, with the words around it. */
export const isInLine = (node?: Node) =>
  node instanceof Element ? !isClosed(node) && !node.matches(`${BLOCKS}, style`) : /\S/.test(node?.nodeValue ?? '')

/** The table, line or film that a caret stands beside, where there is no line of text. */
export function blockBesideCaret(area: HTMLElement, caret = selectedIn(area)) {
  if (!caret?.collapsed) return undefined
  const { startContainer: node, startOffset: at } = caret
  if (isClosed(node)) return { block: node, isBehind: at > 0 }
  if (node !== area && !(node instanceof HTMLElement && node.matches('blockquote, div'))) return undefined
  const [last, next] = [node.childNodes[at - 1], node.childNodes[at]]
  if (isInLine(last) || isInLine(next)) return undefined
  if (isClosed(last)) return { block: last, isBehind: true }
  return isClosed(next) ? { block: next, isBehind: false } : undefined
}

/** Whether a caret stands nowhere in the text: its place has gone, or nobody had noted one. */
export const isCaretLost = (area: HTMLElement, caret: Range) =>
  caret.startContainer === area && !(caret.startOffset && blockBesideCaret(area, caret))

/** Gives a caret beside a table or the like a line of its own for what is about to be written there. */
export function openLineAtCaret(area: HTMLElement) {
  const beside = blockBesideCaret(area)
  if (!beside) return false
  const { block, isBehind } = beside
  const next = isBehind ? block.nextElementSibling : block.previousElementSibling
  const isLeft = next?.matches('p') && !next.firstChild // of what was deleted
  const line = isLeft ? next : document.createElement('p')
  line.append(document.createElement('br'))
  if (!isLeft) block[isBehind ? 'after' : 'before'](line)
  document.getSelection()!.collapse(line, 0)
  return true
}

const lastWithin = (node: Node): Node => (node.lastChild ? lastWithin(node.lastChild) : node)

/** What stands before the caret in its line: the texts, the nearest first, and where each ends. */
function textsBeforeCaret(area: HTMLElement) {
  const texts: { text: Text; end: number }[] = []
  const caret = selectedIn(area)
  if (!caret?.collapsed) return texts
  const { startContainer: container, startOffset: offset } = caret
  const block = blockAround(area, container)
  const walker = document.createTreeWalker(area, NodeFilter.SHOW_TEXT | NodeFilter.SHOW_ELEMENT)
  const child = container instanceof Text ? undefined : container.childNodes[offset - 1]
  walker.currentNode = child ? lastWithin(child) : container
  let node: Node | null = child || container instanceof Text ? walker.currentNode : walker.previousNode()
  for (; node && node.nodeName !== 'BR' && blockAround(area, node) === block; node = walker.previousNode())
    if (node instanceof Text) texts.push({ text: node, end: node === container ? offset : node.length })
  return texts
}

/** Gives the caret a place of its own. The component uses it too, and keeps it out of the text. */
export const NO_WIDTH = '\uFEFF'

export const textBeforeCaret = (area: HTMLElement) =>
  textsBeforeCaret(area)
    .map(({ text, end }) => text.data.slice(0, end))
    .reverse()
    .join('')
    .replaceAll(NO_WIDTH, '')

/** Spans the last letters before the caret, or as many as its line has. */
export function rangeBeforeCaret(area: HTMLElement, length: number) {
  const range = selectedIn(area)?.cloneRange()
  let left = length
  for (const { text, end } of textsBeforeCaret(area))
    for (let at = end; at > 0 && left > 0; at--) {
      if (text.data[at - 1] === NO_WIDTH) continue
      range?.setStart(text, at - 1)
      left--
    }
  return range
}

const isOpenBlock = (node: Node) => node instanceof Element && node.matches(BLOCKS) && node.nodeName !== 'TABLE'

/** The node itself, unless it is nothing but blanks behind a block, which nobody sees: then that block. */
function passBlanks(node: Node) {
  const before = node.previousSibling
  const isUnseen = node instanceof Text && !/[^ \t\r\n]/.test(node.data)
  return isUnseen && before instanceof Element && before.matches(BLOCKS) ? before : node
}

/** The caret comes after the last word of the node, within its last paragraph, or behind its last table. */
export function putCaretAtEnd(node: Node) {
  let end = passBlanks(node)
  while (isOpenBlock(end) && end.lastChild) end = passBlanks(end.lastChild)
  const range = document.createRange()
  if (end instanceof Text) range.setStart(end, end.length)
  else if (isOpenBlock(end)) range.setStart(end, 0)
  else if (end.nodeName === 'BR') range.setStartBefore(end)
  else range.setStartAfter(end)
  const selection = document.getSelection()!
  selection.removeAllRanges()
  selection.addRange(range)
}

/** Scrolls to the line of the caret, which may stand at the end of a long paragraph. */
export function showCaret() {
  const { focusNode: node, focusOffset: offset } = document.getSelection()!
  const mark = document.createElement('span')
  mark.textContent = '|' // something without a size would be scrolled to by its upper edge
  if (node instanceof Text) node.after(mark)
  else node?.insertBefore(mark, node.childNodes[offset] ?? null)
  mark.scrollIntoView({ block: 'nearest' })
  mark.remove()
}
