/*
 * Builds the toolbar controls for text color and background color. A control's popup is a grid of
 * swatches made from the list that getColors gives at the moment it opens, so a changed list shows
 * up the next time. Pressing a swatch runs the control's command with that color and then closes
 * the popups.
 */
import { faFillDrip } from '@fortawesome/free-solid-svg-icons/faFillDrip'
import { faFont } from '@fortawesome/free-solid-svg-icons/faFont'
import { REMOVE } from 'kits/editor/config/editorColors'
import type { IControlType, IJodit } from '../component'
import { make } from './elements'
import { glyph } from './glyph'
import { closePopups } from './menu'

function colorPanel(editor: IJodit, colors: string[], choose: (color: string) => void) {
  const choices = colors.map((color) => {
    // An empty entry fills a cell of the grid without a button, so the colors after it keep their
    // columns.
    if (!color) return make('span') // a gap
    const isRemove = color === REMOVE
    const label = isRemove ? editor.i18n('No color') : color
    const button = make('button', {
      type: 'button',
      title: label,
      className: isRemove ? 'color remove' : 'color',
      // REMOVE only marks the entry in the list; the command gets an empty string in its place.
      onclick: () => choose(isRemove ? '' : color),
    })
    if (!isRemove) button.style.backgroundColor = color
    return button
  })
  const panel = make('div', { className: 'colors' }, ...choices)
  // Gaps count as entries here: 10 entries give seven columns and a second row of three, 4 entries
  // give just four columns.
  panel.style.gridTemplateColumns = `repeat(${Math.min(choices.length, 7)}, 2rem)`
  return panel
}

export const colorButtons = (getColors: () => Record<'colorsText' | 'colorsBackground', string[]>) => {
  const button = (tooltip: string, icon: string, command: string, list: 'colorsText' | 'colorsBackground') => ({
    tooltip,
    icon,
    popup: (editor: IJodit) =>
      colorPanel(editor, getColors()[list], (color) => {
        editor.execCommand(command, false, color)
        closePopups(editor)
      }),
  })
  return {
    textColor: button('Text color', glyph(faFont), 'forecolor', 'colorsText'),
    backgroundColor: button('Background color', glyph(faFillDrip), 'background', 'colorsBackground'),
  } as Record<string, IControlType>
}
