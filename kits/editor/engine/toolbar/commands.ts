/*
 * Turns a table of simple commands into toolbar controls, keyed by the names that this editor uses
 * for them. For each entry the component's own control is looked up under the component's name,
 * and the tooltip, glyph and command from here are laid over it. The result is built anew on each
 * call.
 */
import { faAlignCenter } from '@fortawesome/free-solid-svg-icons/faAlignCenter'
import { faAlignJustify } from '@fortawesome/free-solid-svg-icons/faAlignJustify'
import { faAlignLeft } from '@fortawesome/free-solid-svg-icons/faAlignLeft'
import { faAlignRight } from '@fortawesome/free-solid-svg-icons/faAlignRight'
import { faBold } from '@fortawesome/free-solid-svg-icons/faBold'
import { faEraser } from '@fortawesome/free-solid-svg-icons/faEraser'
import { faIndent } from '@fortawesome/free-solid-svg-icons/faIndent'
import { faItalic } from '@fortawesome/free-solid-svg-icons/faItalic'
import { faListOl } from '@fortawesome/free-solid-svg-icons/faListOl'
import { faListUl } from '@fortawesome/free-solid-svg-icons/faListUl'
import { faMinus } from '@fortawesome/free-solid-svg-icons/faMinus'
import { faOutdent } from '@fortawesome/free-solid-svg-icons/faOutdent'
import { faRotateLeft } from '@fortawesome/free-solid-svg-icons/faRotateLeft'
import { faRotateRight } from '@fortawesome/free-solid-svg-icons/faRotateRight'
import { faStrikethrough } from '@fortawesome/free-solid-svg-icons/faStrikethrough'
import { faSubscript } from '@fortawesome/free-solid-svg-icons/faSubscript'
import { faSuperscript } from '@fortawesome/free-solid-svg-icons/faSuperscript'
import { faUnderline } from '@fortawesome/free-solid-svg-icons/faUnderline'
import type { IconDefinition } from 'kits/icons/iconIndex'
import { controlOf } from '../component'
import { glyph } from './glyph'

/** Label, glyph and the component's own name of each command that needs nothing but a press. */
const commands: Record<string, [label: string, icon: IconDefinition, name?: string]> = {
  bold: ['Bold', faBold],
  italic: ['Italic', faItalic],
  underline: ['Underline', faUnderline],
  strikeThrough: ['Strikethrough', faStrikethrough, 'strikethrough'],
  subscript: ['Subscript', faSubscript],
  superscript: ['Superscript', faSuperscript],
  clearFormatting: ['Clear formatting', faEraser, 'eraser'],
  formatOL: ['Numbered list', faListOl, 'ol'],
  formatUL: ['Bulleted list', faListUl, 'ul'],
  alignLeft: ['Align left', faAlignLeft, 'left'],
  alignCenter: ['Align center', faAlignCenter, 'center'],
  alignRight: ['Align right', faAlignRight, 'right'],
  alignJustify: ['Justify', faAlignJustify, 'justify'],
  indent: ['Increase indent', faIndent],
  outdent: ['Decrease indent', faOutdent],
  undo: ['Undo', faRotateLeft],
  redo: ['Redo', faRotateRight],
  insertHR: ['Horizontal line', faMinus, 'hr'],
}

/**
 * An entry without a third element is looked up by its key. So bold asks the component for "bold",
 * while formatOL asks for "ol"; the result is still stored under formatOL.
 */
export const plainButtons = () =>
  Object.fromEntries(
    Object.entries(commands).map(([command, [tooltip, icon, name = command]]) => {
      // Where the component's control names a command, that one is kept; the looked-up name serves
      // as the command only when it names none.
      const control = controlOf(name)
      // no list: the component's lists offer other bullets and numbers, which nobody asked for
      const own = { command: control.command ?? name, tooltip, icon: glyph(icon), list: undefined, exec: undefined }
      // The order of the spreads matters: own comes last, so its undefined list and exec blank out
      // those of the component, and the command is left to say what a press does. Other properties
      // of the component's control pass through unchanged.
      return [command, { ...control, ...own }]
    }),
  )
