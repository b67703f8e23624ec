import { useLatest } from 'kits/react-tools/useLatest'
import { useOutsideChange } from 'kits/react-tools/useOutsideChange'
import { useRef, useState } from 'react'
import type { FileItem } from './FileItem'
import { contentOf, keepRemoved } from './fileLists'

/**
 * The files as the list shows them, removed ones included, and what changes and reports them. The owner hands the reports
 * back, perhaps late or not at all: only a list that it didn't get from here replaces this one.
 */
export function useFileList(fileItems: FileItem[], onChange: (items: FileItem[]) => void) {
  const [items, setItems] = useState(fileItems)
  const latest = useLatest(onChange)
  /** For changes that follow one another before anything is drawn. */
  const newest = useRef(items)
  const show = (next: FileItem[]) => {
    newest.current = next
    setItems(next)
  }
  const noteReport = useOutsideChange(contentOf(fileItems), () => show(keepRemoved(newest.current, fileItems)))

  const [change] = useState(() => (update: (items: FileItem[]) => FileItem[]) => {
    const next = update(newest.current)
    if (next === newest.current) return next
    show(next)
    noteReport(contentOf(next))
    latest.current(next.filter(({ deleted }) => !deleted))
    return next
  })
  return [items, change] as const
}
