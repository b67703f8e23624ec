import { selectedIn } from './caret'
import type { IJodit, IPopup } from './component'
import { closePopups } from './toolbar/menu'

const FIELDS = 'input:not([type=file]), textarea, select'

/** Each stands for a size of a table. */
const CELL = '[role=gridcell]'

/** Moves the focus with the arrow keys, in menus that have several buttons in a row too. */
function moveWithArrows(popup: HTMLElement, event: KeyboardEvent) {
  const steps: Record<string, number> = { ArrowLeft: -1, ArrowUp: -1, ArrowRight: 1, ArrowDown: 1 }
  const step = steps[event.key]
  const target = event.target as Element
  if (
    !step ||
    event.altKey ||
    event.ctrlKey ||
    event.metaKey ||
    target.matches(FIELDS) ||
    target.closest('[role=grid]')
  )
    return
  const buttons = [...popup.querySelectorAll<HTMLElement>('button:enabled')].filter((button) => button.offsetParent)
  const next = buttons[(buttons.indexOf(target as HTMLElement) + step + buttons.length) % buttons.length]
  next?.focus()
  event.preventDefault()
  event.stopPropagation()
}

const MARGIN = 8

/** How far to move what sticks out of the window. Where it is too big for it, its upper left corner counts. */
function moveIntoWindow({ left, right, top, bottom }: DOMRect) {
  const { clientWidth, clientHeight } = document.documentElement
  const x = Math.max(MARGIN - left, Math.min(0, clientWidth - MARGIN - right))
  const y = Math.max(MARGIN - top, Math.min(0, clientHeight - MARGIN - bottom))
  return `${x}px ${y}px`
}

/** The caret stays where a command has put it, or comes back to where it was. */
function goOnInText({ editor: area, selection }: IJodit) {
  if (document.activeElement === area) return
  const caret = selectedIn(area)?.cloneRange()
  selection.focus()
  if (caret) selection.selectRange(caret)
}

/** Has popups lie above everything else, within the window, and work by keyboard. */
export function improvePopups(editor: IJodit) {
  const seen = new WeakSet<HTMLElement>()
  const prepare = (popup: HTMLElement) => {
    seen.add(popup)
    popup.removeAttribute('role') // the component's own isn't one
    popup.addEventListener('mousedown', (event) => {
      if (!(event.target as Element).closest(`${FIELDS}, label`)) event.preventDefault() // the text keeps the focus
    })
    // The component inserts a table at the first touch, and the tap then reaches what lies behind the closed menu.
    popup.addEventListener(
      'touchstart',
      (event) => (event.target as Element).closest(CELL) && event.stopPropagation(),
      { capture: true, passive: true },
    )
    popup.addEventListener('keydown', (event) => moveWithArrows(popup, event), true)
    popup.addEventListener('keydown', (event) => {
      if (event.key !== 'Escape' || event.defaultPrevented) return // menus go back to their button
      event.stopPropagation() // a dialog around the editor would close too
      closePopups(editor)
      editor.events.fire('leaveTools')
    })
    popup.addEventListener('keydown', (event) => {
      if (event.key !== ' ' || !(event.target as Element).matches(CELL)) return
      event.preventDefault()
      event.target!.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true })) // all that the component knows
    })
  }
  const markOpener = ({ parentElement }: IPopup, isOpen: boolean) =>
    parentElement?.container.querySelector('button')?.setAttribute('aria-expanded', String(isOpen))

  const open = new Set<IPopup>()
  editor.editor.addEventListener('keydown', (event) => {
    if (event.key === 'Escape' && open.size) {
      event.stopPropagation() // a dialog around the editor would close too
      closePopups(editor)
    }
    // A table's size can be chosen by keyboard also where the mouse has opened the menu.
    const cell = event.key.startsWith('Arrow') && [...open].at(-1)?.container.querySelector<HTMLElement>(CELL)
    if (!cell) return
    event.preventDefault()
    cell.focus()
  })

  // They would cover the field that somebody goes on to. A file dialog or another window moves no focus within the page.
  editor.events.on(document, 'focusin', ({ target }: FocusEvent) => {
    const places = [editor.editor, ...[...open].map(({ container }) => container)]
    if (open.size && !places.some((place) => place.contains(target as Node))) closePopups(editor)
  })

  // They would hide the text, and that for tables puts back the one that it found.
  editor.editor.addEventListener('input', () => open.size && closePopups(editor))

  // The tools of a picture or table move along with it, and would lie over the toolbar once it is out of sight.
  editor.editor.addEventListener('scroll', () => {
    const frame = editor.container.querySelector('.jodit-resizer')?.getBoundingClientRect()
    const { top, bottom } = editor.editor.getBoundingClientRect()
    if (frame && (frame.bottom < top || frame.top > bottom)) editor.events.fire('hidePopup')
  })

  editor.events.on('afterOpenPopup', (popup: IPopup) => {
    open.add(popup)
    const { container } = popup
    if (!seen.has(container)) prepare(container)
    markOpener(popup, true)
    if ('popover' in container) {
      container.popover = 'manual'
      container.showPopover()
    }
    container.style.translate = ''
    popup.updatePosition()
    container.style.translate = moveIntoWindow(container.getBoundingClientRect())

    const field = container.querySelector<HTMLElement>('input[type=text]')
    // by mouse or finger the text keeps the focus
    const { activeElement } = document
    const isByKeyboard = activeElement !== editor.editor && !!activeElement?.closest('.jodit-container, .jodit-popup')
    if (field) field.focus()
    else if (isByKeyboard) container.querySelector<HTMLElement>('button:enabled, [tabindex="0"]')?.focus()
  })
  editor.events.on('beforePopupClose', (popup: IPopup) => {
    open.delete(popup)
    markOpener(popup, false)
    const { activeElement } = document
    if (!popup.container.contains(activeElement)) return
    const hasForm = !!activeElement?.closest('form')
    editor.async.setTimeout(() => {
      // The component gives the focus to the button, where nobody goes on after a form. Tools beside the text have none.
      const { activeElement: next, body } = document
      if (next === body || (hasForm && editor.container.contains(next))) goOnInText(editor)
    }, 1)
  })
}
