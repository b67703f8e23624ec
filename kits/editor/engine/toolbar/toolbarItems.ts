/*
 * Turns the configured groups into the item list of the toolbar. The first buttons of a group show
 * directly, and the rest go into a popup behind a "more" button, which is left out when nothing is
 * hidden.
 */
import { faEllipsis } from '@fortawesome/free-solid-svg-icons/faEllipsis'
import type { ToolbarButtons } from 'kits/editor/config/toolbarButtons'
import type { ButtonsGroup, IControlType, IJodit } from '../component'
import { glyph } from './glyph'
import { menuOf } from './menu'

const menuLabels: Record<string, string> = {
  moreText: 'More text styles',
  moreRich: 'More colors and contents',
  moreParagraph: 'More paragraph styles',
}

/** The groups as the component builds its toolbar from them. */
export function toolbarItems(groups: ToolbarButtons, isKnown: (name: string) => boolean): (string | ButtonsGroup)[] {
  const known = (names: string[]) =>
    names.filter((name) => {
      if (!isKnown(name)) console.warn(`The editor has no command "${name}"`)
      return isKnown(name)
    })
  return Object.values(groups).flatMap(({ buttonGroupKey: group, buttons, buttonsVisible, align }, place) => {
    // The list is cut before unknown names are dropped, so an unknown name still uses up its
    // place: with buttonsVisible at 3 and one unknown name among the first three, two buttons
    // show.
    const hidden = known(buttons.slice(buttonsVisible))
    const more: IControlType<IJodit> = {
      name: `more-${group}`,
      tooltip: menuLabels[group] ?? 'More',
      icon: glyph(faEllipsis),
      popup: (editor) => menuOf(editor, hidden),
    }
    const shown = [...known(buttons.slice(0, buttonsVisible)), ...(hidden.length ? [more as IControlType] : [])]
    // Jodit takes '---' as a spacer that pushes what follows to the far side. The first group gets
    // none, having nothing before it.
    return align === 'right' && place > 0 ? ['---', { group, buttons: shown }] : [{ group, buttons: shown }]
  })
}
