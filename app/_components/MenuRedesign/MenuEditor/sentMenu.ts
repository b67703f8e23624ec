import { difference, intersection, isEqual, mapValues } from 'es-toolkit'
import type { MenuDocument } from '~/graphql/hooks/menu'
import { cleanMenuChanges } from './cleanMenuChanges'
import { MENU_ROOT } from './menuStructure'

/** What a save found, and what it made of it. */
export interface SentMenu {
  before: MenuDocument
  after: MenuDocument
}

/** What a save tells of a menu. All else isn't the editor's: it comes back as the server has it. */
function toldOf(menu: MenuDocument) {
  const { order, parents, extend } = cleanMenuChanges(menu)
  const lists: Record<string, string[]> = { ...parents, [MENU_ROOT]: order }
  const titles: Record<string, string> = mapValues(extend, ({ title }) => title.trim())
  return { lists, titles }
}

/** Whether a list has what a save changed in it. Others may have put more there since, or taken something out. */
const hasMoves = (list: string[], before: string[], after: string[]) =>
  isEqual(before, after) ||
  (difference(after, before).every((id) => list.includes(id)) &&
    !difference(before, after).some((id) => list.includes(id)) &&
    isEqual(intersection(list, after), intersection(after, list)))

/** Whether a menu has all that a save changed, whatever others have changed beside it: its answer may have been lost. */
export function hasArrived(menu: MenuDocument, { before, after }: SentMenu) {
  const [found, held, sent] = [toldOf(menu), toldOf(before), toldOf(after)]
  return Object.keys({ ...held.lists, ...sent.lists }).every((id) => {
    const [list = [], heldList = [], sentList = []] = [found, held, sent].map(({ lists }) => lists[id])
    return [held, found].some(({ titles }) => titles[id] === sent.titles[id]) && hasMoves(list, heldList, sentList)
  })
}
