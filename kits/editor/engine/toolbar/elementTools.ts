/*
 * Defines the buttons that appear beside an element in the text, as lists keyed by the kind of
 * element. The keys a, img and cells are also the types that leadToTools names when it opens these
 * popups from the keyboard, so both must change together. Some buttons change the element through
 * editAsStep, some run a command of the component, and others open a panel or menu that does the
 * work.
 */
import { faAlignCenter } from '@fortawesome/free-solid-svg-icons/faAlignCenter'
import { faAlignLeft } from '@fortawesome/free-solid-svg-icons/faAlignLeft'
import { faAlignRight } from '@fortawesome/free-solid-svg-icons/faAlignRight'
import { faArrowUpRightFromSquare } from '@fortawesome/free-solid-svg-icons/faArrowUpRightFromSquare'
import { faFont } from '@fortawesome/free-solid-svg-icons/faFont'
import { faLinkSlash } from '@fortawesome/free-solid-svg-icons/faLinkSlash'
import { faPen } from '@fortawesome/free-solid-svg-icons/faPen'
import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { getAlignClasses, hAlignElement } from 'jodit/esm/core/helpers/utils/align.js'
import { openContentLink } from 'kits/content/links/contentAddress'
import type { EditorConfig } from 'kits/editor/config/buildEditorConfig'
import { type IControlType, type IJodit, inPlaceOfDefault } from '../component'
import { editAsStep } from '../editAsStep'
import { make, makeField, makeForm } from './elements'
import { glyph } from './glyph'
import { linkPanel } from './linkPanel'
import { closePopups, menuOf } from './menu'

type Tool = IControlType<IJodit>

const remove: Tool = {
  name: 'removeElement',
  tooltip: 'Remove',
  icon: glyph(faTrash),
  // Without an element the step runs but changes nothing.
  exec: (editor, element) => editAsStep(editor, () => element && editor.selection.removeNode(element)),
}

const alignTool = (align: 'left' | 'center' | 'right' | 'normal', tooltip: string, icon: string): Tool => ({
  name: `place-${align}`,
  tooltip,
  icon,
  // The classes for alignment are worked out at each press from the editor and the pressed image,
  // so one tool serves all images.
  exec(editor, element) {
    const image = element as HTMLElement
    editAsStep(editor, () => hAlignElement(image, align, getAlignClasses(editor, image)))
  },
})

/** What an image shows, for those who don't see it. */
function descriptionPanel(editor: IJodit, image: HTMLImageElement) {
  // The alt property is an empty string for an image without the attribute, so the field then
  // starts empty.
  const input = make('input', { type: 'text', value: image.alt })
  const submit = () => {
    // The input keeps its value after its popup has closed, so it can still be read in the step
    // below.
    closePopups(editor)
    // The attribute is set even when nothing is left after trimming: "  A cat " becomes "A cat",
    // and blanks alone give alt="", which tells screen readers to pass over the image.
    editAsStep(editor, () => image.setAttribute('alt', input.value.trim()))
  }
  return makeForm(
    editor.i18n('Image'),
    submit,
    makeField(editor.i18n('Alternative text'), input),
    make('div', { className: 'actions' }, make('button', { type: 'submit' }, editor.i18n('Update'))),
  )
}

/** Runs commands of the component on the marked cells. */
const cellMenu = (name: string, tooltip: string, icon: string, commands: Record<string, string>): Tool => ({
  name,
  tooltip,
  icon,
  // The menu is built at each opening and lists the commands in the order in which they are
  // written below, since keys that aren't numbers keep their order.
  popup: (editor) =>
    menuOf(
      editor,
      Object.entries(commands).map(([command, label]) => ({
        name: command,
        text: label,
        // The result of the command is dropped, so the component sees undefined from this handler
        // whatever the command returns.
        exec: () => void editor.execCommand(command),
      })),
      'vertical',
    ),
})

/** The buttons that show beside an element of the text when it is clicked. */
export const elementTools = (getConfig: () => EditorConfig): Record<string, Tool[]> => ({
  a: inPlaceOfDefault([
    {
      name: 'openLink',
      tooltip: 'Open link',
      icon: glyph(faArrowUpRightFromSquare),
      // The property holds the resolved address: a link written as /posts/4 arrives here with the
      // origin of the page in front. The link panel reads the attribute instead, to show the
      // address as written.
      exec: (_, link) => openContentLink((link as HTMLAnchorElement).href),
    },
    {
      name: 'editLink',
      tooltip: 'Edit link',
      icon: glyph(faPen),
      // The settings are fetched when the popup opens, so the panel offers the ready links and
      // styles of that moment.
      popup: (editor, link) => linkPanel(editor, link, getConfig()),
    },
    {
      name: 'removeLink',
      tooltip: 'Unlink',
      icon: glyph(faLinkSlash),
      // What the link contains takes its place, so formatting and pictures inside it stay.
      // Spreading copies the live list of children before they are moved.
      exec: (editor, link) => editAsStep(editor, () => (link as Element).replaceWith(...link!.childNodes)),
    },
  ]),
  img: inPlaceOfDefault([
    alignTool('normal', 'In line with the text', glyph(faFont)),
    alignTool('left', 'Left, text beside it', glyph(faAlignLeft)),
    alignTool('center', 'Centered', glyph(faAlignCenter)),
    alignTool('right', 'Right, text beside it', glyph(faAlignRight)),
    {
      name: 'describeImage',
      tooltip: 'Alternative text',
      icon: glyph(faPen),
      popup: (editor, image) => descriptionPanel(editor, image as HTMLImageElement),
    },
    remove,
  ]),
  cells: inPlaceOfDefault([
    cellMenu('rows', 'Row', 'addrow', {
      tableaddrowbefore: 'Insert row above',
      tableaddrowafter: 'Insert row below',
      tablebinrow: 'Delete row',
    }),
    cellMenu('columns', 'Column', 'addcolumn', {
      tableaddcolumnbefore: 'Insert column before',
      tableaddcolumnafter: 'Insert column after',
      tablebincolumn: 'Delete column',
    }),
    cellMenu('cells', 'Cell', 'merge', {
      tablemerge: 'Merge cells',
      tablesplitv: 'Split vertically',
      tablesplitg: 'Split horizontally',
      tableempty: 'Empty cell',
    }),
    { name: 'removeTable', tooltip: 'Delete table', icon: glyph(faTrash), command: 'tablebin' },
  ]),
  jodit: inPlaceOfDefault([remove]),
  iframe: inPlaceOfDefault([remove]),
  'jodit-media': inPlaceOfDefault([remove]),
})
