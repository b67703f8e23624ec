/*
 * Builds the popup form that inserts, changes or removes a link. On opening it notes the caret,
 * the link around the given node and the text concerned. Submitting reads the address, closes the
 * popups, restores the caret and makes the change as one step: it rewrites the noted link, wraps
 * the selection or inserts a new link.
 */
import type { EditorConfig } from 'kits/editor/config/buildEditorConfig'
import { closest } from '../caret'
import { keepCaret } from '../caretKeeper'
import type { IJodit } from '../component'
import { editAsStep } from '../editAsStep'
import { addressInput } from './addressInput'
import { make, makeButton, makeField, makeForm } from './elements'
import { closePopups } from './menu'

/**
 * A link that surrounds the whole editor doesn't count, only one within the editing area.
 */
const linkAround = (editor: IJodit, node: Node | null) => {
  const link = closest<HTMLAnchorElement>(node, 'a')
  return link && editor.editor.contains(link) ? link : undefined
}

/** Puts links around what is selected: one in each line. */
function wrapSelection({ selection }: IJodit) {
  const picture = selection.current()
  if (!(picture instanceof HTMLImageElement)) return selection.wrapInTag('a') as HTMLAnchorElement[]
  const link = make('a')
  // The link has to take the picture's place before the picture moves into it; the other way
  // round, the link would be put inside itself, which the DOM refuses with an error.
  picture.replaceWith(link)
  link.append(picture)
  return [link]
}

/** Links what is selected, or changes the link around the caret. Classes that it doesn't offer stay. */
export function linkPanel(editor: IJodit, current: Node | null, { linkList, linkStyles }: EditorConfig) {
  const restore = keepCaret(editor)
  const { range } = editor.selection
  const link = linkAround(editor, current)
  // Submitting compares the text field with this to tell whether somebody retyped the text.
  const selected = link?.textContent ?? range.toString()
  const isSelected = !range.collapsed
  /** A picture or several blocks can be linked, but not retyped. */
  const isText = !(link ?? range.cloneContents()).querySelector('img, iframe, video, p, div, li, td')

  const address = addressInput(editor, link?.getAttribute('href') ?? '')
  const text = make('input', { type: 'text', value: selected })
  const isNewTab = make('input', { type: 'checkbox', checked: link?.target === '_blank' })
  const styles = Object.entries(linkStyles).map(([name, label]) => {
    const box = make('input', { type: 'checkbox', checked: !!link?.classList.contains(name) })
    return { name, box, field: make('label', {}, box, editor.i18n(label)) }
  })
  const readyLinks = linkList.map((ready) =>
    makeButton(
      ready.text,
      () => {
        address.input.value = ready.href
        // Text that was selected or typed stays; only an empty field is filled.
        text.value ||= ready.text
        address.input.focus()
      },
      'secondary',
    ),
  )

  const write = (anchor: HTMLAnchorElement, href: string) => {
    anchor.setAttribute('href', href)
    for (const { name, box } of styles) anchor.classList.toggle(name, box.checked)
    // Switching off the last class would otherwise leave an empty class attribute behind.
    if (!anchor.classList.length) anchor.removeAttribute('class')
    if (isNewTab.checked) anchor.target = '_blank'
    else anchor.removeAttribute('target')
  }
  const finish = (change: () => void) => {
    closePopups(editor)
    // The caret must be back before the change, since wrapping and inserting work on the editor's
    // selection.
    restore()
    editAsStep(editor, change)
  }
  const submit = () => {
    const href = address.read()
    // Without a usable address the popup stays open and the text is untouched.
    if (!href) return
    finish(() => {
      if (link) {
        write(link, href)
        // Setting textContent drops any formatting inside the link, so it happens only after a
        // real edit. An emptied field makes the link show its address.
        if (isText && text.value !== selected) link.textContent = text.value || href
      } else if (isSelected && (text.value === selected || !isText)) {
        const anchors = wrapSelection(editor)
        for (const anchor of anchors) write(anchor, href)
        // Wrapping may give no link at all, and then there is nothing to put the caret after.
        if (anchors.length) editor.selection.setCursorAfter(anchors.at(-1)!)
      } else {
        // Reached when nothing is selected, or when the selected text was retyped.
        const anchor = make('a', {}, text.value || href)
        write(anchor, href)
        editor.selection.insertNode(anchor)
      }
    })
  }
  const unlink = () => finish(() => link!.replaceWith(...link!.childNodes))

  return makeForm(
    editor.i18n('Link'),
    submit,
    makeField(editor.i18n('Address'), address.input),
    isText && makeField(editor.i18n('Text'), text),
    make('div', { className: 'choices' }, ...styles.map(({ field }) => field)),
    make('label', {}, isNewTab, editor.i18n('Open in new tab')),
    make(
      'div',
      { className: 'actions' },
      ...readyLinks,
      link && makeButton(editor.i18n('Unlink'), unlink, 'secondary'),
      make('button', { type: 'submit' }, editor.i18n(link ? 'Update' : 'Insert')),
    ),
  )
}
