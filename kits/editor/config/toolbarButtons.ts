/*
 * Works out the groups of toolbar buttons for one editor. The tenant's settings or the defaults
 * are chosen first, then the buttons that are switched off are dropped from each group. A wide
 * editor gets these groups as they are; a narrow one gets two, filled from the mobile lists, with
 * all remaining buttons in the menu of the right one. The results are new objects and arrays, so
 * the shared defaults stay as they were.
 */
import type { EditorServerSettings, EditorSizeClass, PluginConfig } from './buildEditorConfig'

export interface ButtonGroup {
  /** Names of commands. */
  buttons: string[]
  /** So many stand in the toolbar; the others in a menu. */
  buttonsVisible: number
  align?: 'right'
}
/**
 * `buttonGroupKey` repeats the key under which the group is stored.
 */
export type ToolbarButtons = Record<string, ButtonGroup & { buttonGroupKey: string }>

type ButtonSettings = Required<Pick<EditorServerSettings, 'allButtons' | 'mobileButtons'>>

export const editorToolbarDefaults: ButtonSettings = {
  allButtons: {
    moreText: {
      buttons: ['bold', 'italic', 'underline', 'strikeThrough', 'subscript', 'superscript'],
      buttonsVisible: 3,
    },
    moreRich: {
      buttons: ['fontSize', 'insertLink', 'insertImage', 'textColor', 'backgroundColor', 'clearFormatting'],
      buttonsVisible: 3,
    },
    moreParagraph: {
      buttons: ['formatOL', 'formatUL', 'alignLeft', 'alignCenter', 'alignRight', 'alignJustify', 'indent', 'outdent'],
      buttonsVisible: 2,
    },
    moreMisc: {
      buttons: ['html', 'emojiButton', 'undo', 'redo', 'insertHR', 'insertCodeButton', 'insertTable'],
      buttonsVisible: 2,
      align: 'right',
    },
  },
  mobileButtons: {
    left: ['bold', 'italic', 'fontSize', 'insertLink', 'insertImage', 'formatUL'],
    right: ['html'],
  },
}

/** Leaves out what the editor's owner has switched off. */
export function filterToolbarButtons(
  buttons: string[],
  visible: number,
  { emojiEnabled = true, imageEnabled = true }: PluginConfig,
) {
  const isOff = (name: string) => (name === 'emojiButton' && !emojiEnabled) || (name === 'insertImage' && !imageEnabled)
  // The count shrinks by the visible buttons that were dropped, so none moves up from the menu.
  // With emoji off, ['html', 'emojiButton', 'undo', …] and 2 visible become ['html', 'undo', …]
  // and 1.
  return {
    buttons: buttons.filter((name) => !isOff(name)),
    buttonsVisible: visible - buttons.slice(0, visible).filter(isOff).length,
  }
}

/** A tenant's own buttons count only where it names those of wide and of narrow editors. */
export function toolbarButtonsFor(
  size: EditorSizeClass,
  switches: PluginConfig,
  settings?: EditorServerSettings | null,
): ToolbarButtons {
  // Both are needed because a narrow editor draws on both: `mobileButtons` says what stands in
  // front, `allButtons` what is left for the menu.
  const { allButtons, mobileButtons } =
    settings?.allButtons && settings.mobileButtons ? (settings as ButtonSettings) : editorToolbarDefaults
  // The filtered values are spread last, since they must win over those of the group. A group that
  // loses all its buttons stays, empty.
  const wide = Object.entries(allButtons).map(([buttonGroupKey, group]) => ({
    ...group,
    buttonGroupKey,
    ...filterToolbarButtons(group.buttons, group.buttonsVisible, switches),
  }))
  if (size === 'large') return Object.fromEntries(wide.map((group) => [group.buttonGroupKey, group]))

  const { left } = mobileButtons
  // The visible count is of no use here, hence the 0; the length of the filtered list serves
  // instead.
  const { buttons: right } = filterToolbarButtons(mobileButtons.right, 0, switches)
  // What already stands in the toolbar isn't repeated in the menu. By default 'bold' is on the
  // left and 'html' on the right, so the menu begins with 'underline'. `wide` has been filtered
  // already.
  const others = wide.flatMap(({ buttons }) => buttons).filter((name) => !left.includes(name) && !right.includes(name))
  return {
    moreLeft: {
      buttonGroupKey: 'moreLeft',
      buttons: filterToolbarButtons(left, left.length, switches).buttons,
      buttonsVisible: left.length,
    },
    moreMisc: {
      buttonGroupKey: 'moreMisc',
      buttons: [...right, ...others],
      buttonsVisible: right.length,
      align: 'right',
    },
  }
}
