import { DataGrid } from '@mui/x-data-grid'
import { styled } from 'kits/settings-theme/themeIndex'

export const GridFrame = styled(DataGrid)(({ theme: { color, focusVisible } }) => ({
  flexGrow: 1,
  borderColor: color.white,
  borderRadius: '0.375rem',
  backgroundColor: color.white,
  '--DataGrid-rowBorderColor': color.primary,
  '& .MuiDataGrid-columnHeaders [role=row], & .MuiDataGrid-columnHeader': { backgroundColor: color.white },
  '& .MuiDataGrid-columnSeparator': { color: color.primary },
  '& .hideRightSeparator .MuiDataGrid-columnSeparator': { display: 'none' },
  '& .MuiDataGrid-columnHeaderTitle': { fontWeight: 700 },
  // a cell that the arrows reach isn't left under the header
  '& .MuiDataGrid-cell': { scrollMarginTop: 'var(--DataGrid-headersTotalHeight)' },
  '&& :is(.MuiDataGrid-cell, .MuiDataGrid-columnHeader):is(:focus, :focus-within)': {
    outline: '2px solid',
    ...focusVisible,
    outlineOffset: -2,
  },
  // rows out of sight aren't painted again with each frame that brings others
  '&.MuiDataGrid-autoHeight .MuiDataGrid-row': { contentVisibility: 'auto' },
  '& .editable-cell': { backgroundColor: color.neutral[100] },
  // With nothing to scroll within the grid, the header sticks to the top of the page that scrolls.
  '&.MuiDataGrid-autoHeight:not(:has(.MuiDataGrid-virtualScroller--hasScrollX))': {
    overflow: 'visible',
    '& :is(.MuiDataGrid-mainContent, .MuiDataGrid-main, .MuiDataGrid-virtualScroller)': {
      overflow: 'visible !important',
    },
  },
}))
