import { useEventCallback, useForkRef } from '@mui/material/utils'
import {
  GridCell,
  type GridRowId,
  type GridRowModel,
  type DataGridProps as PlatformProps,
  useGridApiRef,
} from '@mui/x-data-grid'
import { isEqual } from 'es-toolkit/predicate'
import { useKept } from 'kits/react-tools/useKept'
import { usePassedFocus } from 'kits/react-tools/usePassedFocus'
import { memo, useDeferredValue, useMemo, useState } from 'react'
import { GridFrame } from './GridFrame'
import { GridRowInTurn } from './GridRowInTurn'
import { namedEditCells } from './namedEditCells'
import { useFreedListeners } from './useFreedListeners'
import { useGridTexts } from './useGridTexts'
import { usePageScrolling } from './usePageScrolling'

export interface CellEdit {
  id: GridRowId
  field: string
  value: unknown
  /** What the cell showed before. */
  formattedValue: unknown
}

export interface DataGridProps
  extends Omit<
    PlatformProps,
    'paginationModel' | 'pageSizeOptions' | 'disableRowSelectionOnClick' | 'processRowUpdate'
  > {
  /** Counted from 0; without it the grid turns its pages itself. */
  page?: number
  onPageChange?: (page: number) => void
  pageSize?: number
  onPageSizeChange?: (pageSize: number) => void
  rowsPerPageOptions?: number[]
  disableSelectionOnClick?: boolean
  /** Is told the end of each edit, also of one that has changed nothing, but not of one that Escape has ended. */
  onCellEditCommit?: (edit: CellEdit) => void
}

/** For a grid that is as high as its rows. Each answer brings new records, and cells that say the same stay as they are. */
const slotsOfLongGrid = { row: GridRowInTurn, cell: memo(GridCell, isEqual) }

/** The platform's grid under the names that our pages use; it gets all other settings as they come. */
export default function DataGrid({
  page,
  onPageChange,
  pageSize,
  onPageSizeChange,
  rowsPerPageOptions,
  disableSelectionOnClick,
  onCellEditCommit,
  rowCount,
  ...rest
}: DataGridProps) {
  const ownApi = useGridApiRef()
  const apiRef = rest.apiRef ?? ownApi

  const [own, setOwn] = useState({ page: 0, pageSize: 100 })
  const shown = useMemo(() => ({ page: page ?? own.page, pageSize: pageSize ?? own.pageSize }), [page, pageSize, own])
  const handlePaging = useEventCallback((next: typeof own) => {
    setOwn(next)
    if (next.page !== shown.page) onPageChange?.(next.page)
    if (next.pageSize !== shown.pageSize) onPageSizeChange?.(next.pageSize)
  })

  // while the next page loads its answer's total is missing, and the grid would go back to the first page
  const [knownCount, setKnownCount] = useState(rowCount)
  if (!rest.loading && rowCount !== knownCount) setKnownCount(rowCount)

  const columns = useMemo(() => namedEditCells(rest.columns), [rest.columns])

  // a long grid goes through all its cells whenever one of these changes, and no key waits for that
  const latest = useKept({
    columns,
    rows: rest.rows,
    rowCount: rest.paginationMode === 'server' ? (knownCount ?? 0) : undefined,
    loading: rest.loading,
  })
  const deferred = useDeferredValue(latest)
  const read = rest.autoHeight ? deferred : latest
  usePageScrolling(apiRef, shown.page, rest.loading || read.loading)

  const commitRow = useEventCallback((row: GridRowModel, _before: GridRowModel, { rowId }: { rowId: GridRowId }) => {
    const [field] = Object.keys(apiRef.current!.state.editRows[rowId] ?? {})
    if (field) {
      const { formattedValue } = apiRef.current!.getCellParams(rowId, field)
      onCellEditCommit?.({ id: rowId, field, value: row[field], formattedValue })
    }
    return row
  })
  const passedFocus = usePassedFocus<HTMLDivElement>() // a failed read takes the place of the table
  return (
    <GridFrame
      localeText={useGridTexts()}
      slots={rest.autoHeight ? slotsOfLongGrid : undefined}
      {...rest}
      {...read}
      ref={useForkRef(passedFocus, useFreedListeners(apiRef))}
      apiRef={apiRef}
      paginationModel={shown}
      onPaginationModelChange={handlePaging}
      pageSizeOptions={useKept(rowsPerPageOptions ?? [shown.pageSize])}
      disableRowSelectionOnClick={disableSelectionOnClick}
      processRowUpdate={commitRow}
    />
  )
}
