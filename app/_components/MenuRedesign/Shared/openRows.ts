/** What the tree reads of an item. */
export interface TreeItem {
  id: string
  children?: string[]
  /** Whether it is open at first; absent means open. */
  expand?: boolean | 0 | 1
}

export interface TreeRow<Item> {
  /** Stays the same while the item keeps its place in the tree. */
  key: string
  item: Item
  /** 0 at the top. */
  level: number
  isOpen: boolean
}

/** By the id of the item. */
export type OpenStates = ReadonlyMap<string, boolean>

/** The unseen node above a whole tree; its children are the top level. */
export const constructNode = (fields?: Partial<TreeItem>): TreeItem => ({ id: 'menuRoot', children: [], ...fields })

/** The rows of a tree from top to bottom, without those in closed items. The root itself has none. */
export function openRows<Item extends TreeItem>(
  root: TreeItem,
  items: Record<string, Item>,
  openStates: Pick<OpenStates, 'get'>,
): TreeRow<Item>[] {
  const rows: TreeRow<Item>[] = []
  const addChildren = ({ children }: TreeItem, path: string[]) => {
    for (const id of new Set(children)) {
      const item = items[id]
      if (!item || path.includes(id)) continue // an item within itself would go on for ever
      const isOpen = openStates.get(id) ?? !!(item.expand ?? true)
      const place = [...path, id]
      rows.push({ key: place.join('/'), item, level: path.length, isOpen })
      if (isOpen) addChildren(item, place)
    }
  }
  addChildren(root, [])
  return rows
}
