import { isEqual } from 'es-toolkit/predicate'
import type { MenuDocument } from '~/graphql/hooks/menu'
import { childrenOf, MENU_ROOT } from './menuStructure'

/** What a save found, and what it made of it. */
export interface SentMenu {
  before: MenuDocument
  after: MenuDocument
}

const stateOf = (menu: MenuDocument, id: string) => [menu.menuItems[id]?.value, childrenOf(menu, id)]

/** Whether a menu has all that a save changed, whatever others have changed beside it: its answer may have been lost. */
export const hasArrived = (menu: MenuDocument, { before, after }: SentMenu) =>
  [MENU_ROOT, ...Object.keys({ ...before.menuItems, ...after.menuItems })].every((id) =>
    [before, menu].some((each) => isEqual(stateOf(each, id), stateOf(after, id))),
  )
