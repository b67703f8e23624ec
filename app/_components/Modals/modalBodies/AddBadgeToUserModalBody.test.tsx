/*
 * The tests work the badge dialog by its search field and its Save button, on a tenant that
 * answers in place of the server. Each makes its own tenant, changes how that answers or what it
 * holds, and then compares three things: what the dialog tells, whether it closes, and which
 * `AddBadgeToUser` requests were sent.
 */
import { screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { changeUnanswered } from 'tests/changeUnanswered'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test, vi } from 'vitest'
import AddBadgeToUserModalBody from './AddBadgeToUserModalBody'

// Loads this module ahead, with 60 s for it, so that the loading doesn't use up the time limits
// within a test.
beforeAll(() => import('~/_components/AutoComplete/MultipleAutoComplete'), 60_000)

test('a badge that was taken back can be given again, those that follow profiles can’t, and nothing is told as done before it is', async () => {
  const tenant = createTenant()
  const aino = tenant.data.members.find(({ id }) => id === 15)!
  // An award marked as deleted doesn't count as held, so "First aider" has to be among the options
  // below.
  aino.badges[0]!.deleted = true
  const closeModal = vi.fn()
  const { sent } = renderWithTenant(<AddBadgeToUserModalBody userId={aino.id} closeModal={closeModal} />, { tenant })
  const save = () => userEvent.click(screen.getByRole('button', { name: 'Save' }))
  await screen.findByTitle('Aino Jensen')
  // No badge is chosen yet, so this click must send nothing. The list of requests at the end would
  // show it.
  await save()
  await userEvent.click(await screen.findByRole('combobox'))
  await screen.findByRole('option', { name: /First aider/ })
  const offered = () => screen.getAllByRole('option').map(({ textContent }) => textContent)
  // The whole list is compared, so a badge that is held or follows profiles would fail this. It
  // polls because the options may still change after the first one shows.
  await expect.poll(offered).toEqual([expect.stringContaining('First aider'), expect.stringContaining('Night owl')])
  await userEvent.click(screen.getByRole('option', { name: /First aider/ }))

  // Only the next request gets this empty answer; the second save is answered by the tenant
  // itself.
  tenant.reply('AddBadgeToUser', { body: { data: { addBadgeToUser: null } }, times: 1 })
  await save()
  await screen.findByText('The server has refused this change')
  expect([screen.queryByText('The badge has been awarded'), closeModal.mock.calls.length]).toEqual([null, 0])
  await save()
  await screen.findByText('The badge has been awarded')
  await waitFor(() => expect(closeModal).toHaveBeenCalled())
  const input = { badgeId: 1, userId: aino.id, showInProfile: false }
  // One request was refused and one went through, both with the same input: the choice outlasts
  // the refusal.
  expect(sent.flatMap((each) => each.AddBadgeToUser ?? [])).toEqual([{ input }, { input }])
})

test('a badge whose award had no answer is given once, and the dialog closes when that is clear', async () => {
  const tenant = createTenant()
  const closeModal = vi.fn()
  const { sent } = renderWithTenant(<AddBadgeToUserModalBody userId={15} closeModal={closeModal} />, { tenant })
  await screen.findByTitle('Aino Jensen')
  await userEvent.click(await screen.findByRole('combobox'))
  await userEvent.click(await screen.findByRole('option', { name: /Night owl/ }))
  const save = () => userEvent.click(screen.getByRole('button', { name: 'Save' }))
  // The award is sent but its answer doesn't arrive, so the dialog has to find out in another way
  // that it was stored.
  await changeUnanswered(tenant, 'AddBadgeToUser', true, save)
  await screen.findByText('The badge has been awarded', {}, { timeout: 3000 })
  await waitFor(() => expect(closeModal).toHaveBeenCalledOnce())
  // A second request here would mean that the dialog repeated the award instead of finding the
  // first one.
  expect(sent.filter((each) => 'AddBadgeToUser' in each)).toHaveLength(1)
})
