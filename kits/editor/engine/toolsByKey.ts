import { aroundCaret, blockAround, blockAtCaret, NO_WIDTH, selectedIn } from './caret'
import { type IJodit, type IPopup, type IToolbarCollection, markCell } from './component'
import { endStep } from './editAsStep'

/** Pictures that are selected, or that have nothing between them and the caret. */
function picturesAtCaret(area: HTMLElement) {
  const caret = selectedIn(area)
  if (!caret) return []
  const isBeside = (picture: Element) => {
    const between = document.createRange()
    between.selectNode(picture)
    if (between.compareBoundaryPoints(Range.START_TO_START, caret) < 0) {
      between.collapse()
      between.setEnd(caret.startContainer, caret.startOffset)
    } else {
      between.collapse(true)
      between.setStart(caret.endContainer, caret.endOffset)
    }
    return !between.toString().replaceAll(NO_WIDTH, '') && !between.cloneContents().querySelector('img, br')
  }
  const block = blockAtCaret(area)
  return [...(block ?? area).querySelectorAll('img')].filter(
    (picture) => caret.intersectsNode(picture) || (blockAround(area, picture) === block && isBeside(picture)),
  )
}

/**
 * Has Alt+F10, which leads to the toolbar, go to the tools of what stands at the caret first: a picture, a link, a table.
 * Pressed there, it goes on to the next of them, and last to the toolbar.
 */
export function leadToTools(editor: IJodit) {
  const { editor: area, events } = editor

  const show = (element: Element) => {
    const isCell = element instanceof HTMLTableCellElement
    endStep(editor) // what was typed last would close them
    if (isCell) markCell(editor, element)
    events.one('afterOpenPopup', ({ container }: IPopup) => {
      container.querySelector('button')?.focus()
      container.onkeydown = (event) => {
        if (event.key !== 'F10' || !event.altKey) return
        event.preventDefault()
        if (!leadOn(element)) (editor.toolbar as IToolbarCollection).firstButton?.focus()
      }
    })
    const type = isCell ? 'cells' : element.tagName.toLowerCase()
    events.fire('showPopup', isCell ? element.closest('table') : element, () => element.getBoundingClientRect(), type)
  }
  const leadOn = (last?: Element) => {
    const around = [aroundCaret(area, 'a'), aroundCaret(area, 'td, th')]
    const found: (Element | undefined)[] = [...picturesAtCaret(area), ...around.filter((element) => element)]
    const next = found[found.indexOf(last) + 1]
    if (next) show(next)
    return !!next
  }
  events.on('beforeCommandFocustoolbar', () => (leadOn() ? false : undefined))
}
