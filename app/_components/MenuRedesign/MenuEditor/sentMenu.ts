import { uniq } from 'es-toolkit/array'
import { isEqual } from 'es-toolkit/predicate'
import type { MenuDocument } from '~/graphql/hooks/menu'
import { childrenOf, MENU_ROOT } from './menuStructure'

/** What a save found, and what it made of it. */
export interface SentMenu {
  before: MenuDocument
  after: MenuDocument
}

/** Whether a menu has what a save changed, whatever others have changed beside it: its answer may have been lost. */
export function hasArrived(menu: MenuDocument, { before, after }: SentMenu) {
  const isKnown = (id: string) => id in before.menuItems || id in after.menuItems
  const hasGone = (id: string) => id in before.menuItems && !(id in menu.menuItems)
  const isAsSent = (parent: string) =>
    menu.menuItems[parent]?.value === after.menuItems[parent]?.value &&
    isEqual(
      uniq(childrenOf(menu, parent)).filter(isKnown),
      uniq(childrenOf(after, parent)).filter((id) => !hasGone(id)),
    )
  const touched = Object.keys({ ...before.menuItems, ...after.menuItems }).filter(
    (id) => before.menuItems[id] !== after.menuItems[id],
  )
  return (before.order === after.order || isAsSent(MENU_ROOT)) && touched.every(isAsSent)
}
