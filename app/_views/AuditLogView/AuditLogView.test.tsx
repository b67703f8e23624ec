/*
 * Renders the audit log against a made-up tenant and checks both what the screen shows and what it
 * asked of the server. `open` starts each test and hands out the tenant, the requests sent so far
 * and a reader for the newest input. The numbers expected for pages and cursors rest on the 410
 * entries the tenant brings along.
 */
import { fireEvent, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import dayjs from 'dayjs'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test } from 'vitest'
import { DataGrid } from '~/_components/DataGrid/dataGridIndex'
import AuditLogView from '.'

// The grid's code is loaded beforehand, so that no test spends its waiting time on it.
beforeAll(DataGrid.fetchCode)

// by their texts: to find roles among so many cells takes seconds

const press = (text: string) => userEvent.click(screen.getByText(text))
const turnPage = () => userEvent.click(screen.getByLabelText(/next page/))
/**
 * Sets the whole value in one change, unlike `userEvent.type`, which goes key by key.
 */
const type = (name: string, value: string) => fireEvent.change(screen.getByLabelText(name), { target: { value } })
const choose = async (name: string, option: string) => {
  await userEvent.click(screen.getByLabelText(name))
  await userEvent.click(await screen.findByText(option))
}

function open({ logData }: { logData?: unknown } = {}) {
  const tenant = createTenant()
  // Has to happen before rendering, as the screen asks for the entries at once.
  if (logData) tenant.data.auditLog.at(-1)!.logData = logData
  const { sent } = renderWithTenant(<AuditLogView />, { tenant })
  // Looks up the newest request at each call, which is why it can be polled.
  const lastInput = () => (sent.at(-1)!.GetAuditLogEntries as { input: object }).input
  return { tenant, sent, lastInput }
}

test('each page begins after the last entry of the one before, and what changes the pages leads to the first', async () => {
  const { lastInput } = open()
  await screen.findByText('1–25 of 410')
  expect(lastInput()).toEqual({ take: 25 })
  await turnPage()
  await screen.findByText('26–50 of 410')
  // 25 entries from 410 down end at 386, the next 25 at 361.
  expect(lastInput()).toEqual({ take: 25, cursor: 386 })
  await turnPage()
  await expect.poll(lastInput).toEqual({ take: 25, cursor: 361 })
  await choose('Number of rows', '50 rows')
  await screen.findByText('1–50 of 410')
  // `toEqual` passes over undefined keys, so this says that the cursor is gone.
  expect(lastInput()).toEqual({ take: 50 })

  await turnPage()
  await screen.findByText('51–100 of 410')
  await userEvent.click(screen.getByLabelText('Show search filters'))
  await choose('Object', 'Room')
  await press('Apply filters')
  // The filter was applied on the second page, yet no cursor may go along: it belonged to the
  // unfiltered list.
  await expect.poll(lastInput).toEqual({ take: 50, object: 'room' })
  await screen.findByText(/^1–/)
})

test('the filters take whole days and digits, and are still there when they show again', async () => {
  const { sent, lastInput } = open()
  await screen.findByText('1–25 of 410')
  const toggle = screen.getByLabelText('Show search filters')
  await userEvent.click(toggle)
  expect(screen.queryByText('Clear filters')).toBeNull()
  type('User ID', 'no. 3')
  type('From', '03/01/2026')
  await userEvent.type(screen.getByLabelText('To'), '3/5/2026{Enter}')
  const [timestampStart, timestampEnd] = [dayjs('2026-03-01'), dayjs('2026-03-06')].map((day) => day.unix())
  // Midnight of the 6th less one second is the last second of the 5th, so the end day counts in
  // full.
  const asked = { take: 25, userId: 3, timestampStart, timestampEnd: timestampEnd! - 1 }
  await expect.poll(lastInput).toEqual(asked)

  const count = sent.length
  await press('Apply filters') // something may have happened since
  await expect.poll(() => sent.length).toBe(count + 1)

  // Hiding takes the filter form away; when it shows again, its fields start from the applied
  // filters.
  await userEvent.click(toggle)
  await userEvent.click(toggle)
  expect(screen.getByLabelText('User ID')).toHaveProperty('value', '3')
  await press('Clear filters')
  await expect.poll(lastInput).toEqual({ take: 25 })
  expect(screen.getByLabelText('From')).toHaveProperty('value', '')
  expect(document.activeElement).toBe(screen.getByLabelText('User ID'))

  // Both values lie beyond 2147483647 and are cut down to it before they are sent.
  type('User ID', '99999999999')
  type('To', '12/31/2099')
  await press('Apply filters')
  await screen.findByText('0–0 of 0')
})

// Text left as it came would show with escaped quotes, since the column stringifies its value.
test('details that came as text read like all others', async () => {
  open({ logData: '{"berth":7}' })
  await screen.findByText('{"berth":7}')
})

test('another question is answered while a refused one is still being tried again', async () => {
  const { tenant } = open()
  await screen.findByText('1–25 of 410')
  tenant.reply('GetAuditLogEntries', { error: 'The sea is rough', times: 1 })
  await turnPage()
  await screen.findByText('The sea is rough')
  // The second try stays open until `release()`, and the 50 rows have to appear before that.
  const release = tenant.hold('GetAuditLogEntries')
  await press('Try again')
  tenant.reply('GetAuditLogEntries', {})
  await choose('Number of rows', '50 rows')
  await screen.findByText('1–50 of 410')
  release()
})
