import { isEqual } from 'es-toolkit'
import { useOnChange } from 'kits/react-tools/useOnChange'
import { styled } from 'kits/settings-theme/themeIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { type MouseEvent, type ReactNode, useRef, useState } from 'react'
import { ShowMoreBar } from './ShowMoreBar'

const Column = styled('div')({ display: 'flex', flexDirection: 'column' })

const keyOf = (entry: unknown) => (entry as { id?: unknown } | null)?.id ?? entry
/** A list that is read again or continued has entries that it had before. */
const isSameList = (list: readonly unknown[], before: readonly unknown[]) =>
  list.some((entry) => before.some((other) => isEqual(keyOf(entry), keyOf(other))))

interface ShowMoreListProps<Entry> {
  data: readonly Entry[]
  /** Draws the rows of those on view. */
  children: (shown: { items: readonly Entry[] }) => ReactNode
  /** So many are on view at first, and so many more after each press. */
  chunkSize?: number
  /** Runs before more are shown. If it fails, it tells of that itself, and the list stays as it is. */
  onLoadMore?: (event: MouseEvent) => Promise<unknown>
}

/** Begins with a few entries of a long list, and shows more when asked to. */
export function ShowMoreList<Entry>({
  data,
  children,
  chunkSize = 5,
  onLoadMore = async () => {},
}: ShowMoreListProps<Entry>) {
  const [shown, setShown] = useState(chunkSize)
  useOnChange(data, (list, before) => {
    if (!isSameList(list, before)) setShown(chunkSize)
  })
  const column = useRef<HTMLDivElement>(null)
  const { run } = useAction({ failure: 'toast' })

  const showMore = (event: MouseEvent) =>
    run(() =>
      onLoadMore(event).then(
        () => setShown((count) => count + chunkSize),
        () => {},
      ),
    )
  return (
    <Column ref={column} tabIndex={-1}>
      {children({ items: data.slice(0, shown) })}
      {shown < data.length && <ShowMoreBar list={column} onClick={showMore} />}
    </Column>
  )
}
