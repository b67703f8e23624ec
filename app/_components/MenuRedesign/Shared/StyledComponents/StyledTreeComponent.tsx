import { defaultRangeExtractor, observeElementRect, useVirtualizer } from '@tanstack/react-virtual'
import { clamp } from 'es-toolkit/math'
import { useIsSeen } from 'kits/react-tools/useIsSeen'
import { styled } from 'kits/settings-theme/themeIndex'
import { type ReactNode, type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { glideRows, ROW_HEIGHT } from '../glideRows'
import type { TreeItem, TreeRow } from '../openRows'
import { placeNow } from '../placeNow'
import { placesOpened } from '../placesOpened'
import { sidebarColors } from '../sidebarColors'
import { useRowFocus } from '../useRowFocus'
import { useSpentPlace } from '../useSpentPlace'
import './rows.css'

const StyledScroller = styled('div')(({ theme: { color, mediaBreakpoints } }) => ({
  ...sidebarColors(color),
  height: '100%',
  overflow: 'hidden auto',
  background: 'var(--menu-background)',
  // A finger doesn't hover.
  [`@media ${mediaBreakpoints.mobile}, (hover: none)`]: {
    '& .favoriteIcon, & .editItemIcon': { opacity: 0.7 },
  },
}))

/** How far a list that begins with this row in view is scrolled. */
const placeInView = (row: number) =>
  (row + 1) * ROW_HEIGHT < 0.75 * window.innerHeight ? 0 : (row + 0.5) * ROW_HEIGHT - window.innerHeight / 2
const findStart = (row?: number) => ({
  initialRect: { width: 0, height: window.innerHeight },
  initialOffset: row === undefined ? 0 : placeInView(row),
})

interface StyledTreeComponentProps<Item extends TreeItem> {
  rows: TreeRow<Item>[]
  /** All that may be in the tree, by id. */
  items: Record<string, Item>
  /** The row that the Tab key enters by. */
  start: number
  /** Another list begins at its top. */
  listId?: string
  /** While true, the next drawing scrolls the start row into view. */
  revealRef?: RefObject<boolean>
  /** The rows have no room for texts. */
  isNarrow?: boolean
  /** Stands above the rows, and is read out when it comes. */
  notice?: ReactNode
  /** Draws a row; its controls take the `tabIndex`. */
  children: (row: TreeRow<Item>, tabIndex: 0 | -1) => ReactNode
}

/** The scroll area of a menu. Of the rows it draws those in view and some around them. */
export function StyledTreeComponent<Item extends TreeItem>({
  rows,
  items,
  start,
  listId,
  revealRef,
  isNarrow = false,
  notice,
  children,
}: StyledTreeComponentProps<Item>) {
  const scroller = useRef<HTMLDivElement>(null)
  const { active, restoreFocus, listProps } = useRowFocus(rows, items, Math.max(start, 0))
  const [atFirst] = useState(() => findStart(revealRef && start)) // each look at the window's height forces a layout
  const virtualizer = useVirtualizer<HTMLDivElement, Element>({
    count: rows.length,
    getScrollElement: () => scroller.current,
    estimateSize: () => ROW_HEIGHT,
    // The first frame needs no row that can't be seen.
    overscan: useIsSeen() ? 50 : 0,
    ...atFirst,
    // The active row is always there: it has the focus, or the Tab key looks for it.
    rangeExtractor: (range) => [...new Set([...defaultRangeExtractor(range), active])].sort((a, b) => a - b),
    // What isn't laid out yet may be as high as the window.
    observeElementRect: (instance, report) =>
      observeElementRect(instance, (rect) => report({ ...rect, height: rect.height || window.innerHeight })),
    useFlushSync: false,
  })

  // What is in view stays in its place when rows come or go above it, unless the keyboard's focus leads away or a row was
  // opened: what it holds comes into view, as far as the row itself stays there. What moves glides.
  const before = useRef({ rows, listId })
  useLayoutEffect(() => {
    const { current: element } = scroller
    const { rows: oldRows, listId: oldList } = before.current
    before.current = { rows, listId }
    if (!element || oldRows === rows) return
    const isFocusMoved = restoreFocus()
    const { scrollTop } = element
    if (listId !== oldList) {
      if (scrollTop) element.scrollTop = 0
      return
    }
    const place = Math.floor(scrollTop / ROW_HEIGHT)
    if (scrollTop) element.scrollTop += ((placeNow(oldRows, place, rows) ?? place) - place) * ROW_HEIGHT
    if (isFocusMoved) {
      const top = active * ROW_HEIGHT
      element.scrollTop = clamp(element.scrollTop, top + ROW_HEIGHT - element.clientHeight, top)
    }
    const opened = placesOpened(oldRows, rows)
    if (opened) {
      const end = (opened.last + 1) * ROW_HEIGHT - element.clientHeight
      if (end > element.scrollTop) element.scrollTop = Math.min(end, opened.first * ROW_HEIGHT)
    }
    glideRows(element, oldRows, rows, element.scrollTop - scrollTop)
  })

  useEffect(() => {
    if (!revealRef?.current || start < 0) return
    revealRef.current = false
    const { scrollTop, clientHeight } = scroller.current!
    const top = start * ROW_HEIGHT - scrollTop
    if (top < 0 || top + ROW_HEIGHT > clientHeight) virtualizer.scrollToIndex(start, { align: 'center' })
  })

  return (
    <StyledScroller ref={scroller} className={isNarrow ? 'menu-tree narrow' : 'menu-tree'} {...useSpentPlace()}>
      <div role="status">{notice}</div>
      <ul {...listProps} style={{ height: rows.length * ROW_HEIGHT }}>
        {virtualizer.getVirtualItems().map(({ index }) => {
          const row = rows[index]
          if (!row) return null
          return (
            <li
              key={row.key}
              data-index={index}
              aria-setsize={rows.length}
              aria-posinset={index + 1}
              style={{ top: index * ROW_HEIGHT, height: ROW_HEIGHT }}
            >
              {children(row, index === active ? 0 : -1)}
            </li>
          )
        })}
      </ul>
    </StyledScroller>
  )
}
