/*
 * Defines the columns of the audit log grid: a narrow one with the button for details, then the
 * fields of the entry.
 */
import type { GridColDef } from '@mui/x-data-grid'
import type { AuditLogEntry } from '~/graphql/hooks/auditLog/useGetAuditLog'
import { ExpandRowButton } from './ExpandRowButton'

export const columns: GridColDef<AuditLogEntry>[] = [
  {
    field: 'expandRow',
    headerName: ' ',
    width: 60,
    sortable: false,
    disableColumnMenu: true,
    renderCell: ({ row, tabIndex }) => <ExpandRowButton rowData={row} tabIndex={tabIndex} />,
  },
  { field: 'userId', headerName: 'User ID', flex: 1, minWidth: 120 },
  { field: 'action', headerName: 'Action', flex: 1, minWidth: 150 },
  { field: 'object', headerName: 'Object', flex: 1, minWidth: 120 },
  {
    field: 'logData',
    headerName: 'Log Data',
    flex: 2,
    minWidth: 250,
    // An object would otherwise read `[object Object]` in its cell.
    valueFormatter: (value: unknown) => JSON.stringify(value),
  },
  {
    field: 'timestamp',
    type: 'dateTime',
    headerName: 'Timestamp',
    flex: 1,
    minWidth: 200,
    headerClassName: 'hideRightSeparator',
    // The grid wants a `Date` here, which counts milliseconds: 60 seconds become 60000. Anything
    // but a number leaves the cell empty.
    valueGetter: (seconds: unknown) => (typeof seconds === 'number' ? new Date(seconds * 1000) : null),
  },
]
