/*
 * Drives the grid as a member would, by clicks and keys, and checks what it reports and which rows
 * are in the document. `draw` gives every test the same small table, and each overrides only the
 * props it is about.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test, vi } from 'vitest'
import { DataGrid, type DataGridProps } from './dataGridIndex'

// Gets the grid's code before the tests, as the grid is otherwise fetched only when it is needed.
beforeAll(DataGrid.fetchCode)

const rowsUpTo = (last: number) => Array.from({ length: last }, (_, at) => ({ id: at + 1, text: `Text ${at + 1}` }))
const rows = rowsUpTo(5)
const columns = [{ field: 'id' }, { field: 'text', editable: true, cellClassName: 'editable-cell' }]
const draw = (props: Partial<DataGridProps>) => (
  <DataGrid columns={columns} rows={rows} pageSize={2} autoHeight disableVirtualization {...props} />
)
const cell = (name: string) => screen.findByRole('gridcell', { name })

test('tells once how an edit has ended, also where the text stays, but nothing after Escape', async () => {
  const onCellEditCommit = vi.fn()
  renderWithTenant(draw({ onCellEditCommit }))
  const edit = async (shown: string, typed: string) => {
    await userEvent.dblClick(await cell(shown))
    const input = screen.getByRole('textbox')
    fireEvent.change(input, { target: { value: typed } })
    fireEvent.keyDown(input, { key: 'Enter' })
    // Waits until the cell shows its text again, so that the next edit doesn't begin while this
    // one is still being saved.
    await cell(typed)
  }
  // This edit must leave no call behind: the two calls expected below come from the edits that
  // Enter ends.
  await userEvent.dblClick(await cell('Text 1'))
  await userEvent.keyboard('more{Escape}')
  await edit('Text 1', 'Text 1')
  await edit('Text 2', 'Hallo')
  expect(onCellEditCommit.mock.calls).toEqual([
    [{ id: 1, field: 'text', value: 'Text 1', formattedValue: 'Text 1' }],
    [{ id: 2, field: 'text', value: 'Hallo', formattedValue: 'Text 2' }],
  ])
})

test('asks the server for each page, and stays there while it loads', async () => {
  const onPageChange = vi.fn()
  const server = { paginationMode: 'server', onPageChange } as const
  const { rerender } = renderWithTenant(draw({ ...server, rows: rows.slice(0, 2), rowCount: 5 }))
  await cell('Text 1')
  await userEvent.click(screen.getByRole('button', { name: /next page/ }))
  // `rowCount` is missing here on purpose. The grid must keep the 5 it knows; with a count of 0 it
  // would go back to the first page and call `onPageChange` once more.
  rerender(draw({ ...server, rows: [], loading: true }))
  rerender(draw({ ...server, rows: rows.slice(2, 4), rowCount: 5 }))
  await cell('Text 3')
  await waitFor(() => expect(screen.getByText('3–4 of 5')).toBeTruthy())
  expect(onPageChange.mock.calls).toEqual([[1]])
})

test('a long table gets its rows by and by, but who goes to one by keyboard is there at once', async () => {
  const frames: FrameRequestCallback[] = []
  // Frames are collected and not run. `push` returns the new length, which is never 0, so it can
  // stand for the frame's id that `GridRowInTurn` tests for being set.
  const hold = vi.spyOn(globalThis, 'requestAnimationFrame').mockImplementation((draw) => frames.push(draw))
  renderWithTenant(draw({ rows: rowsUpTo(40), pageSize: 40 }))
  const first = await cell('Text 1')
  expect(screen.queryByRole('gridcell', { name: 'Text 40' })).toBeNull()
  await userEvent.click(first)
  // The focus has the last row drawn in a layout effect, so its cell is there though no frame has
  // run.
  fireEvent.keyDown(first, { key: 'End', ctrlKey: true })
  expect(document.activeElement).toBe(screen.getByRole('gridcell', { name: 'Text 40' }))
  // `for...of` also reaches entries pushed during the loop. Of 40 rows, 10 came at once and 1 by
  // focus; the other 29 need 5 frames of 6.
  act(() => {
    for (const drawNext of frames) drawNext(0) // each adds the next one
  })
  // The 40 rows and the one of the header.
  expect(screen.getAllByRole('row')).toHaveLength(41)
  hold.mockRestore()
})
