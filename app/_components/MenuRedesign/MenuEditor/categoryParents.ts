import { useMemo } from 'react'
import { FAVORITES, type MenuDocument } from '~/graphql/hooks/menu'
import { isCategory, MENU_ROOT } from './menuStructure'

/** A place that an item may be moved to. */
interface CategoryParentEntry {
  value: string
  /** A star marks a category that lies in another one. */
  label: string
  children: string[]
  isNested?: boolean
  disabled?: boolean
}
type CategoryParents = Map<string, CategoryParentEntry>

/** The top level, and below it the categories in the order in which they are shown. */
export function getCategoryParents({ order, menuItems }: MenuDocument): CategoryParents {
  const isOffered = (id: string) => isCategory(menuItems[id]) && id !== FAVORITES
  const offered = Object.keys(menuItems).filter(isOffered)
  const nested = new Set(offered.flatMap((id) => menuItems[id]!.children ?? []))
  const parents: CategoryParents = new Map([
    [MENU_ROOT, { value: MENU_ROOT, label: '~ TOP LEVEL (No parent)~', children: order }],
  ])
  const add = (ids: string[]) => {
    for (const id of ids.filter(isOffered)) {
      if (parents.has(id)) continue
      const { value, children: held } = menuItems[id]!
      const children = held ?? []
      const isNested = nested.has(id)
      parents.set(id, { value: id, label: `${value ?? ''} ${isNested ? '*' : ''}`, children, isNested })
      add(children)
    }
  }
  add(order)
  return parents
}

/** A category goes to the top or into one that stands there: never deeper, and so never into itself. */
export const useNestingRestrictedCategoryParents = (categoryParents: CategoryParents, selfId?: string) =>
  useMemo(
    (): CategoryParents =>
      new Map([...categoryParents].map(([id, entry]) => [id, { ...entry, disabled: entry.isNested || id === selfId }])),
    [categoryParents, selfId],
  )
