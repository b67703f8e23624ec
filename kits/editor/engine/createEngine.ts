import { Jodit } from 'jodit/esm/index.js'
import 'jodit/esm/plugins/class-span/class-span.js'
import 'jodit/esm/plugins/clean-html/clean-html.js'
import 'jodit/esm/plugins/clipboard/clipboard.js'
import 'jodit/esm/plugins/drag-and-drop/drag-and-drop.js'
import 'jodit/esm/plugins/focus/focus.js'
import 'jodit/esm/plugins/hr/hr.js'
import 'jodit/esm/plugins/image-processor/image-processor.js'
import 'jodit/esm/plugins/image-properties/image-properties.js'
import 'jodit/esm/plugins/indent/indent.js'
import 'jodit/esm/plugins/justify/justify.js'
import 'jodit/esm/plugins/key-arrow-outside/key-arrow-outside.js'
import 'jodit/esm/plugins/media/media.js'
import 'jodit/esm/plugins/paste/paste.js'
import 'jodit/esm/plugins/paste-from-word/paste-from-word.js'
import 'jodit/esm/plugins/resize-cells/resize-cells.js'
import 'jodit/esm/plugins/resizer/resizer.js'
import 'jodit/esm/plugins/select/select.js'
import 'jodit/esm/plugins/select-cells/select-cells.js'
import 'jodit/esm/plugins/tab/tab.js'
import 'jodit/esm/plugins/table-keyboard-navigation/table-keyboard-navigation.js'
import 'jodit/esm/plugins/video/video.js'
import 'jodit/es2021/jodit.min.css'
import { sanitizeForEditing } from 'kits/content/sanitizeHTML'
import type { EditorConfig } from '../config/buildEditorConfig'
import type { EditorEngine } from './EditorEngine'

const videoBox = { tag: 'span', className: 'fr-video' }

/** The component's defaults rewrite stored texts and load code from elsewhere. */
const keepContent = {
  editorClassName: 'fr-view',
  tabIndex: 0,
  statusbar: false,
  toolbarAdaptive: false,
  toolbarSticky: false,
  hidePoweredByJodit: true,
  cleanHTML: {
    replaceNBSP: false,
    fillEmptyParagraph: false,
    removeEmptyElements: false,
    replaceOldTags: false,
    denyTags: 'script,object,embed',
    sandboxIframesInContent: false,
    safeLinksTarget: false,
    collapseEmptyValueToEmptyString: true,
  },
  wrapNodes: { emptyBlockAfterInit: false, exclude: new Set(['hr', 'style']) }, // 'br' in it tears bare text apart
  mediaWrappers: { video: videoBox, audio: videoBox, iframe: videoBox },
  alignClasses: { img: { left: 'fr-dii fr-fil', right: 'fr-dii fr-fir', center: 'fr-dib' } },
  imageDefaultWidth: null,
  beautifyHTML: false,
  askBeforePasteHTML: false,
  askBeforePasteFromWord: false,
  defaultActionOnPasteFromWord: 'insert_as_html',
  link: { processVideoLink: false, processPastedLink: false },
}

/** Puts an editor into an empty element. */
export function createEngine(host: HTMLElement, html: string, config: EditorConfig): EditorEngine {
  const textarea = host.appendChild(document.createElement('textarea'))
  const editor = Jodit.make(textarea, { ...keepContent, placeholder: config.placeholderText } as object)
  const { editor: area, selection, history } = editor
  area.setAttribute('role', 'textbox')
  area.setAttribute('aria-multiline', 'true')

  /** The component reports what the owner set, and what it tidied itself. Only what differs from this is news. */
  let known = ''
  const setHTML = (text: string) => {
    editor.value = sanitizeForEditing(text)
    known = editor.value
  }
  setHTML(html)
  history.clear()
  editor.events.on('change', (text: string) => {
    if (text === known) return
    known = text
    config.events.onChange?.(text)
  })

  const edit = (change: () => void) => {
    editor.events.fire('internalUpdate') // ends the step that typing is gathered in
    change()
    editor.synchronizeValues()
    editor.events.fire('internalUpdate')
  }

  return {
    box: editor.container,
    area,
    getHTML: () => editor.value,
    setHTML,
    reset() {
      setHTML('')
      history.clear()
    },
    insertHTML: (text, range) =>
      edit(() => {
        if (range) {
          selection.selectRange(range)
          range.deleteContents()
        }
        selection.insertHTML(text)
      }),
    edit,
    focus: () => void selection.focus(),
    setToolbar() {},
    destroy() {
      editor.destruct()
      host.replaceChildren() // the component puts its textarea back
    },
  }
}
