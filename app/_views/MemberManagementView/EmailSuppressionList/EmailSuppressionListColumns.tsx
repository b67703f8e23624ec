/*
 * Describes the columns of the suppression grid, from the button that opens a profile to the one
 * that reactivates an address. The columns with data share the free width, while those with
 * buttons have a fixed one and cannot be sorted.
 */
import type { GridColDef } from '@mui/x-data-grid'
import type { SuppressedEmail } from '~/graphql/hooks/suppression/suppressionHooksIndex'
import { AddressCell } from '../AddressCell'
import { ExpandRowButton } from '../ExpandRowButton'
import { DeleteRowButton } from './DeleteRowButton'

const shared = { disableColumnMenu: true, flex: 1 }
const ofButton = { disableColumnMenu: true, sortable: false }

export const EmailSuppressionListColumns: GridColDef<SuppressedEmail>[] = [
  {
    ...ofButton,
    field: 'expandRow',
    headerName: ' ',
    width: 60,
    // An address without a member has no profile to open, so its cell stays empty.
    renderCell: ({ row: { userId, email }, tabIndex }) =>
      userId && <ExpandRowButton userId={userId} name={email} tabIndex={tabIndex} />,
  },
  { ...shared, field: 'userId', headerName: 'User Id', minWidth: 60 },
  { ...shared, field: 'emailId', headerName: 'Email Id', minWidth: 60 },
  {
    ...shared,
    field: 'email',
    headerName: 'Email',
    minWidth: 150,
    display: 'flex',
    renderCell: ({ value }) => <AddressCell value={value} />,
  },
  {
    ...ofButton,
    field: 'deleteEntry',
    headerName: 'Reactivate',
    width: 140,
    // The tabIndex is the grid's, which lets Tab reach one cell at a time; the button has to
    // follow it.
    renderCell: ({ row, tabIndex }) => <DeleteRowButton {...row} tabIndex={tabIndex} />,
  },
]
