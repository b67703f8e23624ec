/*
 * Maps command names to the controls behind the toolbar's buttons: some open a popup built on the
 * spot, others act at once. Simple commands and colours come from their own modules and are merged
 * in here with the rest. The settings are reached through `getConfig` inside the callbacks, never
 * copied while the map is built, so a popup or handler works with the values of that moment.
 */
import { faAlignLeft } from '@fortawesome/free-solid-svg-icons/faAlignLeft'
import { faCode } from '@fortawesome/free-solid-svg-icons/faCode'
import { faFaceSmile } from '@fortawesome/free-solid-svg-icons/faFaceSmile'
import { faImage } from '@fortawesome/free-solid-svg-icons/faImage'
import { faLink } from '@fortawesome/free-solid-svg-icons/faLink'
import { faTable } from '@fortawesome/free-solid-svg-icons/faTable'
import { faTextHeight } from '@fortawesome/free-solid-svg-icons/faTextHeight'
import type { EditorConfig } from 'kits/editor/config/buildEditorConfig'
import { controlOf, type IControlType, type IJodit, type IToolbarButton } from '../component'
import { insertCode } from '../insertCode'
import { colorButtons } from './colorPanel'
import { plainButtons } from './commands'
import { glyph } from './glyph'
import { imagePanel } from './imagePanel'
import { linkPanel } from './linkPanel'
import { menuOf } from './menu'

/** The button that stands in the toolbar: the pressed one, or that of the menu it is in. */
function buttonInToolbar(editor: IJodit, pressed: IToolbarButton) {
  let button: { container: HTMLElement; parentElement: unknown } = pressed
  // A button in the toolbar itself ends this at once. One in a menu outside the toolbar's element
  // climbs from parent to parent until a container lies within it. Without a further parent the
  // outermost container is the result, even if it is outside.
  while (!editor.toolbar.container.contains(button.container) && button.parentElement)
    button = button.parentElement as typeof button
  return button.container
}

/** Offers values of a style by their names. */
const styleMenu = (editor: IJodit, command: string, choices: [value: string, name: string][]) =>
  menuOf(
    editor,
    choices.map(([value, text]) => ({
      name: `${command}-${text}`,
      text,
      // A size of 16 arrives as value 16 with the text "16 px", so the item is named "fontsize-16
      // px" while the command gets the bare 16.
      exec: () => void editor.execCommand(command, false, value),
    })),
    'vertical',
  )

/**
 * The text goes into the markup unescaped, so it has to be valid there as it is.
 */
const letters = (text: string) =>
  `<svg viewBox="0 0 18 16" aria-hidden="true"><text y="13" font-size="15" font-weight="700">${text}</text></svg>`

/** The buttons of the toolbar by the names of their commands. What they offer is read when they are pressed. */
export function toolbarButtons(getConfig: () => EditorConfig): Record<string, IControlType<IJodit>> {
  // Later entries win over earlier ones of the same name, so the spreads have to stay in front.
  return {
    ...plainButtons(),
    ...colorButtons(getConfig),
    fontSize: {
      tooltip: 'Font size',
      icon: glyph(faTextHeight),
      popup: (editor) =>
        styleMenu(
          editor,
          'fontsize',
          getConfig().fontSize.map((size) => [size, `${size} px`]),
        ),
    },
    fontFamily: {
      tooltip: 'Font family',
      icon: letters('Aa'),
      // The fonts come from the component's own control, not from the settings: keys are the
      // values, entries the names shown.
      popup: (editor) =>
        styleMenu(editor, 'fontname', Object.entries(controlOf('font').list as Record<string, string>)),
    },
    align: {
      tooltip: 'Alignment',
      icon: glyph(faAlignLeft),
      popup: (editor) => menuOf(editor, ['alignLeft', 'alignCenter', 'alignRight', 'alignJustify']),
    },
    insertLink: {
      tooltip: 'Insert link',
      icon: glyph(faLink),
      tags: ['a'],
      popup: (editor, current) => linkPanel(editor, current, getConfig()),
    },
    insertImage: {
      tooltip: 'Insert image',
      icon: glyph(faImage),
      popup: (editor) => imagePanel(editor, getConfig().events),
    },
    insertTable: {
      ...controlOf('table'),
      icon: glyph(faTable),
      data: { rows: 8, cols: 8 },
    },
    insertCodeButton: { tooltip: 'Insert Code', icon: letters('{ }'), exec: insertCode },
    emojiButton: {
      tooltip: 'Emoji',
      icon: glyph(faFaceSmile),
      // The handler gets an element of the toolbar even when the button was pressed in a menu.
      // Without a handler nothing happens.
      exec: (editor, _, { button }) => getConfig().events.onEmojiButton?.(buttonInToolbar(editor, button)),
    },
    html: { tooltip: 'HTML code', icon: glyph(faCode), exec: () => getConfig().events.onCodeViewButton?.() },
  }
}
