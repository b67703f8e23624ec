/*
 * Fills a data grid with a thousand made-up phrases, one column of which can be edited, and prints
 * the last edit above it. The rows are a constant that an edit doesn't touch.
 */
import { T6 } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { DataGrid } from '~/_components/DataGrid/dataGridIndex'
import { Section } from '../Section'

/**
 * Index 0 becomes id 1, `phrase_1` and "Text 1"; at 100 rows a page this makes ten pages.
 */
const rows = Array.from({ length: 1000 }, (_, at) => ({ id: at + 1, key: `phrase_${at + 1}`, text: `Text ${at + 1}` }))
/**
 * Just the text column is editable, so commits come from there.
 */
const columns = [
  { field: 'id', headerName: 'No.', width: 80 },
  { field: 'key', headerName: 'Key', flex: 1, minWidth: 160 },
  { field: 'text', headerName: 'English', flex: 1, minWidth: 240, editable: true, cellClassName: 'editable-cell' },
]

export function DataGridSection() {
  const [saved, setSaved] = useState('')
  return (
    <Section title="Data grid" isWide>
      <T6 as="output">{saved}</T6>
      <DataGrid
        rows={rows}
        columns={columns}
        pagination
        pageSize={100}
        rowsPerPageOptions={[100]}
        autoHeight
        disableSelectionOnClick
        disableColumnFilter
        onCellEditCommit={({ id, value, formattedValue }) => setSaved(`${id}: ${formattedValue} → ${value}`)}
      />
    </Section>
  )
}
