import MuiMenuList from '@mui/material/MenuList'
import { type KeyboardEvent, type MouseEvent, type ReactNode, useId, useMemo } from 'react'
import { enumeration } from '~/types/enumeration'
import type { PopoverFrameProps } from './PopoverFrame'

/** A `divider` is the heading of the rows below it. */
export const MenuRowType = enumeration('action', 'divider')
export type MenuRowType = keyof typeof MenuRowType

export interface MenuRow {
  id: string | number
  type?: MenuRowType
  label?: ReactNode
  onClick?: (event: MouseEvent<HTMLElement>) => void
}

/** Draws one row, which calls `choose` when it is clicked; a heading takes `headingId`. */
export type DrawRow<Row extends MenuRow> = (
  row: Row,
  choose: (event: MouseEvent<HTMLElement>) => void,
  headingId: string,
) => ReactNode

interface MenuRowsProps<Row extends MenuRow> extends Pick<PopoverFrameProps, 'anchorEl' | 'open' | 'onClose'> {
  items: Row[]
  drawRow: DrawRow<Row>
}

/** Screen readers name each group by its heading. */
function groupRows<Row extends MenuRow>(items: Row[]) {
  const groups: Row[][] = []
  for (const item of items) {
    if (!groups.length || item.type === 'divider') groups.push([])
    groups.at(-1)!.push(item)
  }
  return groups
}

/** Rows to choose from: arrows, Home, End and first letters move through them, Tab leaves. */
export function MenuRows<Row extends MenuRow>({ items, drawRow, anchorEl, open, onClose }: MenuRowsProps<Row>) {
  const id = useId()
  // a pointer picks its row itself: none is marked for it
  const isOpenedByKeyboard = useMemo(
    () => open && anchorEl instanceof Element && anchorEl.matches(':focus-visible'),
    [open, anchorEl],
  )
  const choose = (row: Row) => (event: MouseEvent<HTMLElement>) => {
    row.onClick?.(event)
    onClose?.(event)
  }
  const leave = (event: KeyboardEvent) => {
    if (event.key !== 'Tab') return
    event.preventDefault()
    onClose?.(event)
  }
  return (
    <MuiMenuList
      key={String(open)} // one that stays in the page forgets the row that had the focus last
      component="div"
      disablePadding
      autoFocus={open}
      autoFocusItem={isOpenedByKeyboard}
      onKeyDown={leave}
    >
      {groupRows(items).map((rows, place) => {
        const headingId = `${id}-${place}`
        return (
          // biome-ignore lint/a11y/useSemanticElements: a fieldset has no place in a menu
          <div role="group" aria-labelledby={rows[0]!.type === 'divider' ? headingId : undefined} key={rows[0]!.id}>
            {rows.map((row) => drawRow(row, choose(row), headingId))}
          </div>
        )
      })}
    </MuiMenuList>
  )
}
