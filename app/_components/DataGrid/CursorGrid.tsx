import { DataGrid, type DataGridProps } from './dataGridIndex'

interface CursorGridProps<Cursor> extends Pick<DataGridProps, 'rows' | 'rowCount' | 'columns' | 'loading'> {
  pageSize: number
  /** Where each page up to the one shown begins. */
  cursors: Cursor[]
  /** Where the next page begins, once the server has said so. */
  nextCursor?: Cursor
  onCursorsChange: (cursors: Cursor[]) => void
}

/** A table whose rows the server hands out page by page, each beginning where the one before ended. */
export function CursorGrid<Cursor>({
  pageSize,
  cursors,
  nextCursor,
  onCursorsChange,
  ...grid
}: CursorGridProps<Cursor>) {
  const turnPage = (page: number) => {
    if (page < cursors.length) onCursorsChange(cursors.slice(0, page + 1))
    else if (nextCursor !== undefined) onCursorsChange([...cursors, nextCursor])
  }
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
