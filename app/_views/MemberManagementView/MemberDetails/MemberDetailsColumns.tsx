/*
 * Describes the columns of the member grid: which field each one reads and, where plain text is
 * not enough, how its cell is drawn. The array is built once outside any component, so the grid
 * gets the same columns at each render.
 */
import type { GridColDef } from '@mui/x-data-grid'
import type { MemberDetailsRow } from '~/graphql/hooks/user/query'
import { AddressCell } from '../AddressCell'
import { ExpandRowButton } from '../ExpandRowButton'
import { IconCell } from './IconCell'

type Column = GridColDef<MemberDetailsRow>

/**
 * These columns share the spare width but keep 150 pixels; the one for the button stays out of
 * this and has a fixed 60.
 */
const shared = { disableColumnMenu: true, flex: 1, minWidth: 150 }
/**
 * Null and an empty string both read 'N/A'.
 */
const orNone = (value: string | null) => value || 'N/A'
const renderContact: Column['renderCell'] = ({ value }) => <IconCell value={value} />

export const MemberDetailsColumns: Column[] = [
  {
    field: 'expandRow',
    headerName: ' ',
    width: 60,
    sortable: false,
    disableColumnMenu: true,
    // Passes on the grid's tabIndex, so that the button follows its keyboard navigation.
    renderCell: ({ row, tabIndex }) => <ExpandRowButton userId={row.id} name={row.name} tabIndex={tabIndex} />,
  },
  { ...shared, field: 'name', headerName: 'Name' },
  {
    ...shared,
    field: 'email',
    headerName: 'Email',
    display: 'flex',
    renderCell: ({ value }) => <AddressCell value={value} />,
  },
  { ...shared, field: 'firstLoginTimestamp', headerName: 'First Login', valueFormatter: orNone },
  { ...shared, field: 'lastActivityTimestamp', headerName: 'Last Activity', valueFormatter: orNone },
  { ...shared, field: 'canGetEmail', headerName: 'Can Get Email', renderCell: renderContact },
  { ...shared, field: 'canGetPush', headerName: 'Can Get Push', renderCell: renderContact },
  { ...shared, field: 'hasMobile', headerName: 'Has Mobile/Tablet' },
  { ...shared, field: 'pushOff', headerName: 'Push off?' },
]
