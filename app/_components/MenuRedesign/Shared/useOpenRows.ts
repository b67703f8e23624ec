import { type RefObject, useCallback, useEffect, useMemo, useState } from 'react'
import { type OpenStates, openRows, type TreeItem } from './openRows'

/** The rows of a tree that opens and closes; `kept` holds the states for the next time that the tree is drawn. */
export function useOpenRows<Item extends TreeItem>(
  root: TreeItem,
  items: Record<string, Item>,
  kept: RefObject<OpenStates>,
) {
  const [openStates, setOpenStates] = useState(kept.current)
  const rows = useMemo(() => openRows(root, items, openStates), [root, items, openStates])

  // What has been shown stays as it is, whatever newer items say.
  const unknown = rows.filter(({ item }) => item.children && !openStates.has(item.id))
  if (unknown.length)
    setOpenStates(new Map([...openStates, ...unknown.map(({ item, isOpen }) => [item.id, isOpen] as const)]))
  useEffect(() => {
    kept.current = openStates
  }, [kept, openStates])

  const toggle = useCallback((id: string) => setOpenStates((states) => new Map(states).set(id, !states.get(id))), [])
  return { rows, toggle }
}
