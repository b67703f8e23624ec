/*
 * Tests the lists of mappings and filters inside the whole dialog, because focus, unsaved work and
 * closing depend on how tabs and forms play together. The tenant's own record is passed in as the
 * setting, so a test can look at it after saving.
 */
import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import type { SyncSettingRecord } from '~/graphql/hooks/settings/query/useExternalSyncSettings'
import { ExternalSyncModalBody } from './ExternalSyncModalBody'

const chiara = 3
function open(syncId: number) {
  const tenant = createTenant()
  const closeModal = vi.fn()
  const sync = tenant.data.settings.externalSync.syncSettings.find(({ id }) => id === syncId)!
  const body = <ExternalSyncModalBody setting={sync as SyncSettingRecord} closeModal={closeModal} />
  const { sent } = renderWithTenant(body, { tenant, userId: chiara })
  return { sync, closeModal, sent }
}
const press = async (name: string) => userEvent.click(await screen.findByRole('button', { name }))
/**
 * They come in the order of the page: the first belongs to the first row and the last to the row
 * added last.
 */
const pickers = () => screen.getAllByRole('combobox')

test('the keyboard goes on in the row that was added, and next to one that was removed', async () => {
  open(1)
  await screen.findByText('Last name') // once the fields of the profile are known
  await press('Add another mapping')
  expect(document.activeElement).toBe(pickers().at(-1))
  await press('Remove')
  // With the last row gone, the button that adds another stands at its index and takes the focus.
  expect(document.activeElement).toBe(screen.getByRole('button', { name: 'Add another mapping' }))
  await press('Remove first_name')
  // The second row has moved up to index 0, so its picker is focused and not the button at the
  // end.
  expect(document.activeElement).toBe(pickers()[0])
  expect(pickers()[0]!.textContent).toBe('Last name')
})

test('nobody is synchronised by rules that are about to change', async () => {
  const { sent } = open(1)
  const countStarts = () => sent.filter((each) => 'StartSync' in each).length
  const turnTo = async (name: string) => userEvent.click(await screen.findByRole('tab', { name }))
  await turnTo('User filters')
  // A row that was just added and is still empty is enough to count as an unsaved change.
  await press('Add user exclusion option')
  await turnTo('Sync status')
  await screen.findByText('Status: SUCCEEDED')
  await press('Run now')
  await screen.findByText(/unsaved changes/)
  // The refusal comes before the focus is moved, so it is still on the button that was pressed.
  expect([countStarts(), document.activeElement?.textContent]).toEqual([0, 'Run now'])
  await turnTo('User filters')
  // The last of these buttons belongs to the added row. Without that row the filters are as they
  // were stored, and the run may start.
  await userEvent.click(screen.getAllByRole('button', { name: /^Remove/ }).at(-1)!)
  await turnTo('Sync status')
  await screen.findByText('Status: SUCCEEDED')
  await press('Run now')
  await expect.poll(countStarts).toBe(1)
})

test('of a directory without any, an incomplete mapping isn’t saved, and none at all are', async () => {
  const { sync, closeModal, sent } = open(2)
  await press('Add another mapping')
  // The key alone leaves the profile attribute empty, so saving is refused before a request is
  // sent.
  await userEvent.type(screen.getByRole('textbox', { name: 'Sync key' }), 'mail')
  await press('Save')
  await screen.findByText(/user profile attribute is not empty/)
  expect(sent.some((each) => 'UpdateExternalSyncUserAttributes' in each)).toBe(false)
  await press('Remove')
  expect(screen.queryByText(/user profile attribute is not empty/)).toBeNull()
  await press('Save')
  await expect.poll(() => closeModal.mock.calls.length).toBe(1)
  // An empty list is a valid state: it is saved and the dialog closes.
  expect(sync.userAttributes).toEqual([])
})
