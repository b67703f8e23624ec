/*
 * Checks which fields a room's help desk counts by, for a room with two folders and so two forms.
 * The table varies the stored choice and the second form. The last test lets one form fail and
 * expects it to be read after a reconnect.
 */
import { waitFor } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test, vi } from 'vitest'
import { announceReturn } from '~/graphql/client/websocket/transports'
import { useHelpDeskDashboardCustomMapsSettings } from './useHelpDeskDashboardCustomMapsSettings'

interface Case {
  /**
   * Left out, the room has never chosen; an empty list means that it chose to count by nothing.
   */
  chosen?: string[]
  /** The second folder's form takes this field of the first one's, with other choices. */
  repeated?: string
  /**
   * The second folder then has the form of type "visit", which is expected to stay unread.
   */
  isAway?: boolean
  expected: { chosen: string[]; isComplete: boolean; warnings: number }
}

test.each<[string, Case]>([
  ['until it has chosen', { expected: { chosen: ['ticket_status', 'urgency'], isComplete: true, warnings: 0 } }],
  [
    'in its own order, each name once',
    {
      chosen: ['ship', 'urgency'],
      repeated: 'ship',
      expected: { chosen: ['ship', 'urgency'], isComplete: true, warnings: 0 },
    },
  ],
  ['by nothing', { chosen: [], expected: { chosen: [], isComplete: true, warnings: 0 } }],
  [
    'by a field that has gone from its form',
    { chosen: ['region', 'ship'], expected: { chosen: ['ship'], isComplete: true, warnings: 1 } },
  ],
  [
    'with a form that can’t be read',
    { isAway: true, expected: { chosen: ['ticket_status', 'urgency'], isComplete: false, warnings: 0 } },
  ],
])('a room counts its tickets %s', async (_, { chosen, repeated, isAway, expected }) => {
  // Keeps the expected warnings out of the output and counts them.
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  const tenant = createTenant()
  const room = tenant.data.rooms.find(({ name }) => name === 'Ship IT')!
  const [desk, other] = ['help_desk', isAway ? 'visit' : 'task'].map(
    (type) => tenant.data.forms.find((form) => form.type === type)!,
  )
  const field = desk!.fields.find(({ name }) => name === repeated)
  // The copy has another id and the single choice "Another". The first folder's choices are
  // expected for `ship` below, so the first field of a name has to win.
  other!.fields = field ? [{ ...field, id: 9999, values: 'Another' }] : []
  room.folders.push({ ...room.folders[0]!, id: 999, formId: other!.id })
  room.helpDeskFields = chosen
  const { latest } = renderHookWithTenant(() => useHelpDeskDashboardCustomMapsSettings({ roomId: room.id }), {
    tenant,
    userId: 7,
  })
  // Both are awaited together, because `loading` also ends where a form stays unknown.
  await waitFor(() => expect([latest().loading, latest().isComplete]).toEqual([false, expected.isComplete]))
  const { availableOptions, customHelpDeskDashboardFields, customHelpDeskDashboardFieldsMap } = latest().data
  expect(customHelpDeskDashboardFields).toEqual(expected.chosen)
  // The same four names in each case: the second form adds nothing new, whether it is empty,
  // repeats a field or can't be read.
  expect(availableOptions.map(({ name }) => name)).toEqual(['ticket_status', 'urgency', 'category', 'ship'])
  // Arrays are compared in full here, so a "Closed" among the ticket statuses would fail.
  expect(customHelpDeskDashboardFieldsMap).toMatchObject({
    ticket_status: { label: 'Ticket status', default: true, options: ['Pending approval', 'In progress'] },
    ship: { default: false, options: ['MS Polaris', 'MS Aurora', 'MS Capella'] },
  })
  await waitFor(() => expect(warn).toHaveBeenCalledTimes(expected.warnings))
})

test('forms that the line has kept back are read when it returns', async () => {
  const tenant = createTenant()
  // Fails one read of a form; later ones are answered as usual.
  tenant.reply('GetForm', { error: 'Away', times: 1 })
  const { id: roomId } = tenant.data.rooms.find(({ name }) => name === 'Ship IT')!
  const { latest } = renderHookWithTenant(() => useHelpDeskDashboardCustomMapsSettings({ roomId }), {
    tenant,
    userId: 7,
  })
  // The first round is over and a form is still missing, so what completes the list below is the
  // second round.
  await waitFor(() => expect([latest().loading, latest().isComplete]).toEqual([false, false]))
  announceReturn()
  announceReturn.flush()
  await waitFor(() => expect(latest().isComplete).toBe(true))
})
