import { useEffect, useEffectEvent } from 'react'

interface FreshListOptions<Entry> {
  /** What the row counts. */
  total: number
  completed: number
  /** All that it opens into; undefined until that is known. */
  entries: readonly Entry[] | undefined
  /** Undefined where the entry leaves it open. */
  isCompleted: (entry: Entry) => boolean | undefined
  refetchHeld: () => Promise<unknown>
}

/**
 * Has a list read anew once what a row opens into shows that the row is old: no news tells of what members complete, or
 * of what is removed, while the list is open.
 */
export function useFreshList<Entry>({ total, completed, entries, isCompleted, refetchHeld }: FreshListOptions<Entry>) {
  const answers = entries?.map(isCompleted)
  const count = (wanted: boolean | undefined) => answers!.filter((answer) => answer === wanted).length
  const isOld =
    !!answers && (answers.length !== total || completed < count(true) || completed > count(true) + count(undefined))
  const readAnew = useEffectEvent(() => void refetchHeld().catch(() => {})) // the list tells of it
  useEffect(() => {
    if (isOld) readAnew()
  }, [isOld])
}
