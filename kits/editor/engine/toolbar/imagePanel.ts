/*
 * Builds the popup form for inserting images, by address or from chosen files. Either way runs
 * through finish, which closes the popups, puts the caret back where it was when the form was
 * made, and only then inserts.
 */
import type { EditorEvents } from 'kits/editor/config/buildEditorConfig'
import { keepCaret } from '../caretKeeper'
import type { IJodit } from '../component'
import { insertImageFiles, insertImages } from '../images'
import { addressInput } from './addressInput'
import { make, makeButton, makeField, makeForm } from './elements'
import { closePopups } from './menu'

/** Inserts images by their address and, where somebody takes care of them, from files. */
export function imagePanel(editor: IJodit, events: EditorEvents) {
  const restore = keepCaret(editor)
  const finish = (insert: () => void) => {
    closePopups(editor)
    restore()
    insert()
  }
  // This input stays hidden; the upload button presses it. Both are left out of the form when
  // there is no onImageInsert.
  const files = make('input', {
    type: 'file',
    accept: 'image/*',
    multiple: true,
    hidden: true,
    onchange: () => finish(() => insertImageFiles(editor, files.files!, events)),
  })
  const address = addressInput(editor, '', (typed) => /^https?:/i.test(typed))
  const submit = () => {
    const src = address.read()
    if (src) finish(() => insertImages(editor, [src], events))
  }
  return makeForm(
    editor.i18n('Image'),
    submit,
    events.onImageInsert && files,
    events.onImageInsert && makeButton(editor.i18n('Upload image'), () => files.click()),
    makeField(editor.i18n('Image address'), address.input),
    make('div', { className: 'actions' }, make('button', { type: 'submit' }, editor.i18n('Insert'))),
  )
}
