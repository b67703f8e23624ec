import { type GridColDef, GridEditInputCell, type GridRenderEditCellParams } from '@mui/x-data-grid'

const renderEditCell = (cell: GridRenderEditCellParams) => (
  <GridEditInputCell
    {...cell}
    slotProps={{ root: { slotProps: { htmlInput: { 'aria-label': cell.colDef.headerName ?? cell.field } } } }}
  />
)

/** The text field of an edited cell has no name of its own; it takes that of its column. */
export const namedEditCells = (columns: readonly GridColDef[]): GridColDef[] =>
  columns.map((column) =>
    column.editable && (column.type ?? 'string') === 'string' ? { renderEditCell, ...column } : column,
  )
