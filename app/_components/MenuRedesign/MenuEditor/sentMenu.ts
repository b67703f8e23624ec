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
  const hasName = (id: string) => {
    const [was, sent, now] = [before, after, menu].map(({ menuItems }) => menuItems[id]?.value)
    return sent === was || sent === now
  }
  const hasChildren = (id: string) =>
    childrenOf(before, id) === childrenOf(after, id) ||
    isEqual(
      uniq(childrenOf(menu, id)).filter(isKnown),
      uniq(childrenOf(after, id)).filter((child) => !hasGone(child)),
    )
  const ids = Object.keys({ ...before.menuItems, ...after.menuItems })
  return [MENU_ROOT, ...ids].every((id) => hasName(id) && hasChildren(id))
}
