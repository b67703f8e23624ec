/*
 * Pins down which buttons and colours an editor gets from its size, its owner's switches, the
 * tenant's options and the theme. `build` fixes the default theme, and `groupsOf` turns the
 * resulting toolbar into short lines, so that a table of cases can compare order, visible count
 * and alignment at once. A group whose `buttonGroupKey` differs from its key would show up as "?".
 */
import { defaultTheme } from 'kits/settings-theme/themeIndex'
import { describe, expect, it } from 'vitest'
import { buildEditorConfig, type EditorServerSettings, type PluginConfig } from './buildEditorConfig'
import { editorPalette } from './editorColors'
import { editorToolbarDefaults } from './toolbarButtons'

const build = (size: 'small' | 'large', pluginConfig?: PluginConfig, settings?: EditorServerSettings) =>
  buildEditorConfig({ size, pluginConfig }, settings, defaultTheme)

/** Each group as "key: visible buttons | those in its menu". */
const groupsOf = (...args: Parameters<typeof build>) =>
  Object.entries(build(...args).toolbarButtons).map(
    ([key, { buttonGroupKey, buttons, buttonsVisible, align }]) =>
      `${buttonGroupKey === key ? key : '?'}${align ? ` ${align}` : ''}: ` +
      `${buttons.slice(0, buttonsVisible).join(' ')} | ${buttons.slice(buttonsVisible).join(' ')}`,
  )

/**
 * The default groups, unfiltered. The cases without images and emoji reuse the lines that those
 * switches leave alone.
 */
const wide = [
  'moreText: bold italic underline | strikeThrough subscript superscript',
  'moreRich: fontSize insertLink insertImage | textColor backgroundColor clearFormatting',
  'moreParagraph: formatOL formatUL | alignLeft alignCenter alignRight alignJustify indent outdent',
  'moreMisc right: html emojiButton | undo redo insertHR insertCodeButton insertTable',
]
/**
 * Two of the three visible buttons of `first` can be switched off. Then one visible button is
 * left, 'bold', and 'undo' stays in the menu rather than moving up.
 */
const allButtons: EditorServerSettings['allButtons'] = {
  first: { buttons: ['insertImage', 'bold', 'emojiButton', 'undo'], buttonsVisible: 3 },
  last: { buttons: ['html', 'italic'], buttonsVisible: 1, align: 'right' },
}
/**
 * 'html' and 'italic' are missing here on purpose: a narrow editor must still offer them, in the
 * menu of its right group.
 */
const mobileButtons = { left: ['insertImage', 'bold'], right: ['undo', 'emojiButton'] }

describe('the toolbar', () => {
  // Each row holds a title, the expected lines and then the arguments of `build`, which may stop
  // after the size. The last row gives `allButtons` without `mobileButtons` and so expects the
  // defaults, even though the editor is wide.
  it.each<[string, string[], ...Parameters<typeof build>]>([
    ['of a wide editor', wide, 'large'],
    [
      'of a narrow editor',
      [
        'moreLeft: bold italic fontSize insertLink insertImage formatUL | ',
        'moreMisc right: html | underline strikeThrough subscript superscript textColor backgroundColor clearFormatting ' +
          'formatOL alignLeft alignCenter alignRight alignJustify indent outdent emojiButton undo redo insertHR ' +
          'insertCodeButton insertTable',
      ],
      'small',
    ],
    [
      'without images and emoji',
      [
        wide[0]!,
        'moreRich: fontSize insertLink | textColor backgroundColor clearFormatting',
        wide[2]!,
        'moreMisc right: html | undo redo insertHR insertCodeButton insertTable',
      ],
      'large',
      { emojiEnabled: false, imageEnabled: false },
    ],
    [
      'of a tenant, without images and emoji',
      ['first: bold | undo', 'last right: html | italic'],
      'large',
      { emojiEnabled: false, imageEnabled: false },
      { allButtons, mobileButtons },
    ],
    [
      'of a tenant, in a narrow editor without images and emoji',
      ['moreLeft: bold | ', 'moreMisc right: undo | html italic'],
      'small',
      { emojiEnabled: false, imageEnabled: false },
      { allButtons, mobileButtons },
    ],
    ['of a tenant that names no buttons for narrow editors', wide, 'large', {}, { allButtons }],
  ])('%s', (_, expected, ...args) => expect(groupsOf(...args)).toEqual(expected))

  // The defaults are one object shared by every editor on the page. Were a button taken out in
  // place, editors built later would lack it too. Both sizes are built because they take different
  // paths, and images are off so that there is something to leave out.
  it('never changes the defaults', () => {
    const before = structuredClone(editorToolbarDefaults)
    build('small', { imageEnabled: false })
    build('large', { imageEnabled: false })
    expect(editorToolbarDefaults).toEqual(before)
  })
})

it("offers the tenant's colours alone, or those of the theme before the palette", () => {
  const { color } = defaultTheme
  // `secondary` is written over the theme's own value even when it is undefined, so the result
  // doesn't hang on whether the default theme has one.
  const colorsOf = (customColors?: string[], secondary?: string) =>
    buildEditorConfig({ size: 'large' }, { customColors }, { color: { ...color, secondary } }).colorsText
  expect(colorsOf(['#111111', '#222222'])).toEqual(['#111111', '#222222', 'REMOVE'])
  // One colour and six gaps fill the first row of seven, which keeps the rows of the palette
  // aligned.
  expect(colorsOf()).toEqual([color.primary, '', '', '', '', '', '', ...editorPalette])
  expect(colorsOf(undefined, '#123456')[1]).toBe('#123456')
  // The entry that takes a colour away ends the palette, so it is on offer with the tenant's
  // colours and without them.
  expect(editorPalette.at(-1)).toBe('REMOVE')
})
