/*
 * Builds the rich-text component inside a host element, adds the editor's own behaviour to it and
 * returns the methods by which the owner drives it. The current config sits in one variable that
 * setToolbar replaces; buttons, popups and event handlers read it when they need it, so they
 * follow a change without being set up again. Text goes in and is watched through watchText, which
 * shares the remembered caret, and insertions run as steps of the history. The order matters:
 * listeners first, then the text, then the toolbar, and focus last.
 */
import { type FailureText, ownWords } from 'kits/settings-theme/failureText'
import type { EditorConfig } from '../config/buildEditorConfig'
import { isChoosingWord } from '../enterKey'
import { blockAtCaret, rangeBeforeCaret, textBeforeCaret } from './caret'
import { passUnseenPlaces, rememberCaret } from './caretKeeper'
import { type IToolbarCollection, makeComponent } from './component'
import { deleteInLine } from './deleteInLine'
import { drawCaretApart } from './drawCaretApart'
import type { EditorEngine } from './EditorEngine'
import { editAsStep } from './editAsStep'
import { markEmptyText } from './emptyText'
import { holdDragged } from './holdDragged'
import { freeHeights, insertImageFiles, selectPressedImages } from './images'
import { dropSpareBlank } from './insertCode'
import { keepContent } from './keepContent'
import { keepLastBlank } from './keepLastBlank'
import { keepTyped } from './keepTyped'
import { leaveBlocksByArrow, leaveBlocksByPress, leaveTablesByTab } from './leaveBlock'
import { mendNesting } from './mendNesting'
import { improvePopups } from './popups'
import { memberTexts } from './texts'
import { toolbarButtons } from './toolbar/buttons'
import { elementTools } from './toolbar/elementTools'
import { toolbarItems } from './toolbar/toolbarItems'
import { leadToTools } from './toolsByKey'
import { watchText } from './watchText'
import { writeInLine } from './writeInLine'

/** Puts an editor into an empty element. */
export function createEngine(
  host: HTMLElement,
  html: string,
  firstConfig: EditorConfig,
  text: FailureText = ownWords,
): EditorEngine {
  let config = firstConfig
  // Tells the first call of setToolbar from later ones. That call passes the very config already
  // stored, which would otherwise count as no change and leave the toolbar empty.
  let isBuilt = false
  const buttons = toolbarButtons(() => config)
  // Names without a button are sorted out by the test passed along, so settings may contain
  // unknown ones.
  const itemsOf = ({ toolbarButtons: groups }: EditorConfig) => toolbarItems(groups, (name) => name in buttons)
  // The toolbar starts without buttons because setToolbar fills it below. keepContent is spread
  // first, so an option written here wins where both have it.
  const editor = makeComponent(host.appendChild(document.createElement('textarea')), {
    ...keepContent,
    language: 'en',
    i18n: { en: memberTexts(text) },
    editorClassName: 'fr-view',
    popupRoot: host, // a dialog around the editor lets the focus go nowhere else
    tabIndex: 0,
    // our own styles give the size, our own form the links
    disablePlugins: ['about', 'link', 'placeholder', 'poweredByJodit', 'size', 'stat'],
    statusbar: false,
    toolbarAdaptive: false,
    toolbarSticky: false,
    useNativeTooltip: true,
    hidePoweredByJodit: true,
    controls: buttons,
    buttons: [],
    popup: elementTools(() => config),
  })
  const { editor: area, selection, history } = editor
  // Has to listen before anything gives the area the focus, the autofocus below included, or the
  // first focus would leave the caret where the browser puts it.
  const caret = rememberCaret(area)
  passUnseenPlaces(area)
  markEmptyText(editor)
  improvePopups(editor)
  freeHeights(editor)
  holdDragged(editor)
  selectPressedImages(editor)
  leaveBlocksByArrow(editor)
  leaveBlocksByPress(editor)
  leaveTablesByTab(editor)
  writeInLine(editor)
  drawCaretApart(editor)
  leadToTools(editor)
  dropSpareBlank(editor)
  keepTyped(editor)
  keepLastBlank(editor)
  deleteInLine(editor)
  mendNesting(editor)
  // Turns false into undefined, so the handler hands the component a value only while a word is
  // being chosen.
  editor.events.on('beforeEnter', (event: KeyboardEvent) => isChoosingWord(event) || undefined)
  editor.registerCommand('openLinkForm', {
    exec() {
      // Opens the form by pressing the toolbar's own button; where the toolbar has none, the keys
      // do nothing more.
      editor.toolbar.container.querySelector<HTMLElement>('[data-ref=insertLink] button')?.click()
      return false // else the browser's own command follows, and the text takes the focus
    },
    hotkeys: ['ctrl+k', 'cmd+k'],
  })
  const { report, setHTML, exchangeImages } = watchText(editor, caret, () => config.events)

  const setToolbar = (next: EditorConfig) => {
    if (next === config && isBuilt) return
    config = next
    isBuilt = true
    area.dataset.placeholder = next.placeholderText
    const { firstButton } = editor.toolbar.build(itemsOf(next)) as IToolbarCollection
    if (firstButton) firstButton.state.tabIndex = 0 // from there the arrow keys lead on
  }
  // The text comes before the toolbar and the focus: whether the editor is still empty, which
  // decides on the autofocus, is known only then.
  setHTML(html)
  setToolbar(config)
  // Looks the handler up at each click, so one that came with a later config is called.
  area.addEventListener('click', () => config.events.onClick?.())
  if (config.autofocus && !editor.value) selection.focus()

  return {
    box: editor.container,
    area,
    getHTML: () => editor.value,
    report,
    setHTML,
    exchangeImages,
    reset() {
      setHTML('')
      // Cleared after the text is emptied, because setHTML may first keep pending letters as a
      // step, and undo would bring those back.
      history.clear()
    },
    insertHTML: (text, range) =>
      editAsStep(editor, () => {
        // Deleting the range and inserting happen within one step, so a single undo brings back
        // what the range held.
        if (range) {
          selection.selectRange(range)
          range.deleteContents()
        }
        selection.insertHTML(text)
      }),
    insertImageFiles: (files) => insertImageFiles(editor, files, config.events),
    edit: (change) => editAsStep(editor, change),
    deleteSelection() {
      if (!selection.isCollapsed()) editor.execCommand('delete') // else it takes a letter
    },
    cutSelection: () => void editor.execCommand('deleteButton'),
    focus: () => void selection.focus(),
    moveCaretToEnd: caret.moveToEnd,
    placeCaret({ clientX, clientY }) {
      // The focus comes first, since rememberCaret then moves the caret to its old place or to the
      // end; the point would be lost the other way round.
      selection.focus()
      selection.insertCursorAtPoint(clientX, clientY)
    },
    blockAtCaret: () => blockAtCaret(area),
    textBeforeCaret: () => textBeforeCaret(area),
    rangeBeforeCaret: (length) => rangeBeforeCaret(area, length),
    setToolbar,
    destroy() {
      editor.destruct()
      host.replaceChildren() // the component puts its textarea back
    },
  }
}
