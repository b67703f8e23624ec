import { type ComponentProps, useState } from 'react'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { DataGrid, type DataGridProps } from './dataGridIndex'

interface CursorGridProps<Cursor> extends Required<Pick<DataGridProps, 'rows' | 'rowCount' | 'columns' | 'loading'>> {
  /** How many rows a page is asked for. */
  take: number
  /** Where each page up to the one shown begins. */
  cursors: Cursor[]
  /** Where the next page begins, once the server has said so. */
  nextCursor?: Cursor
  onCursorsChange: (cursors: Cursor[]) => void
  /** Stands in the place of the table. */
  failedRead: ComponentProps<typeof FailedRead>
}

/** A table whose rows the server hands out page by page, each beginning where the one before ended. */
export function CursorGrid<Cursor>({
  take,
  cursors,
  nextCursor,
  onCursorsChange,
  failedRead,
  ...grid
}: CursorGridProps<Cursor>) {
  const { rows, loading } = grid
  // Servers may send fewer rows than they are asked for. The first page shows how many: the last one is shorter anyway.
  const [pageSize, setPageSize] = useState(take)
  const sent = Math.min(rows.length, take) || take
  if (!loading && cursors.length === 1 && sent !== pageSize) setPageSize(sent)

  const turnPage = (page: number) => {
    if (page < cursors.length) onCursorsChange(cursors.slice(0, page + 1))
    else if (nextCursor !== undefined) onCursorsChange([...cursors, nextCursor])
  }
  if (failedRead.failure) return <FailedRead {...failedRead} />
  return (
    <DataGrid
      {...grid}
      autoHeight
      disableColumnFilter
      disableSelectionOnClick
      paginationMode="server"
      page={cursors.length - 1}
      onPageChange={turnPage}
      pageSize={pageSize}
      rowsPerPageOptions={[pageSize]}
    />
  )
}
