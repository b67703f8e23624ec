/*
 * Draws the external sync tab against a made-up tenant and checks who sees which controls, how
 * links open a dialog, and how failed reads and refused changes show. Each test signs in as one of
 * three users, whose levels decide what is drawn. Tests that change the tenant's data or its
 * replies make their own tenant first, so that nothing leaks into the next one.
 */
import { act, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import ExternalSync from '.'

/**
 * User ids: 3 gets the settings with edit icons alone, 4 gets just the advice to contact support,
 * and 152 may also delete and switch.
 */
const [chiara, dmitri, support] = [3, 4, 152]
const row = (name: string) => screen.findByRole('group', { name })
/**
 * Collects the labels inside a row in document order, so a missing, extra or moved control fails
 * the comparison. The row's own label isn't among them, as `querySelectorAll` looks at
 * descendants.
 */
const controls = async (name: string) =>
  [...(await row(name)).querySelectorAll('[aria-label]')].map((control) => control.getAttribute('aria-label'))

test.each<[string, number, string[][]]>([
  ['an administrator', chiara, [['Edit: Shipyard'], ['Locked'], []]],
  [
    'the support account',
    support,
    [
      ['Edit: Shipyard', 'Delete: Shipyard', 'Active: Shipyard'],
      ['Locked'],
      ['Edit: Head office', 'Delete: Head office'],
    ],
  ],
])('%s sees what there is, with the controls that are theirs', async (_, userId, expected) => {
  renderWithTenant(<ExternalSync />, { userId })
  expect((await row('Shipyard')).textContent).toContain('Last activity: [DID NOT RUN YET]')
  expect((await row('Head office')).textContent).toContain('1 users')
  expect(screen.queryByRole('group', { name: 'Old office' })).toBeNull()
  // The expected lists stand in the order Shipyard, Members, Head office.
  expect(await Promise.all(['Shipyard', 'Members', 'Head office'].map(controls))).toEqual(expected)
})

test('whoever doesn’t look after the whole tenant is sent to its support', async () => {
  const { sent } = renderWithTenant(<ExternalSync />, { userId: dmitri })
  await screen.findByText(/^Please contact .* support/)
  // The component that reads the settings isn't mounted for this user, so the request mustn't even
  // be sent.
  expect(sent.some((each) => 'GetExternalSyncSettings' in each)).toBe(false)
})

test('a link opens its synchronisation, once each time that it is followed', async () => {
  const { history } = renderWithTenant(<ExternalSync />, { userId: chiara })
  await row('Shipyard')
  const follow = (id: unknown) => act(() => history.push(`/membermanagement?syncSettingId=${id}#external-sync`))
  // Neither 3 nor 99 may open anything, and 'none' becomes NaN, which equals no id. Of the four
  // links just the last one finds its entry.
  const [deleted, missing, bookingAgents] = [3, 99, 4]
  for (const id of [deleted, missing, 'none', bookingAgents]) follow(id)
  for (const isAgain of [false, true]) {
    // The first pass uses the link from the loop above; the second follows the same address again,
    // which makes a new history entry and so a new dialog.
    if (isAgain) follow(bookingAgents)
    const dialog = await screen.findByRole('dialog', { name: 'Booking agents' })
    await userEvent.keyboard('{Escape}')
    await expect.poll(() => dialog.isConnected).toBe(false)
    act(() => history.push('/membermanagement'))
    // Coming back lands on the entry already marked as followed: the address still names 4, yet no
    // dialog may open.
    act(() => history.goBack())
    expect(history.location.search).toBe('?syncSettingId=4')
    expect(screen.queryByRole('dialog')).toBeNull()
  }
})

test('lists that can’t be read aren’t empty ones', async () => {
  const tenant = createTenant()
  // Both lists are truly empty here, so the error and the empty texts can be told apart: first the
  // error alone, then, after the retry, the texts.
  Object.assign(tenant.data.settings.externalSync, { authSettings: [], syncSettings: [] })
  tenant.reply('GetExternalSyncSettings', { error: 'The tide is out', times: 1 })
  renderWithTenant(<ExternalSync />, { tenant, userId: chiara })
  await screen.findByText('The tide is out')
  expect(screen.queryByText(/settings yet/)).toBeNull()
  await userEvent.click(screen.getByRole('button', { name: 'Try again' }))
  await screen.findByText('No sync settings yet')
  screen.getByText('No auth settings yet')
})

test('a synchronisation is switched on by a second word alone, and off at once', async () => {
  const tenant = createTenant()
  const shipyard = tenant.data.settings.externalSync.syncSettings[1]!
  shipyard.active = false
  renderWithTenant(<ExternalSync />, { tenant, userId: support })
  const toggle = await screen.findByRole<HTMLInputElement>('switch', { name: 'Active: Shipyard' })
  await userEvent.click(toggle)
  const confirm = await screen.findByRole('button', { name: 'Enable sync' })
  // The first click just asks; neither the switch nor the tenant's record may change before the
  // confirmation.
  expect([toggle.checked, shipyard.active]).toEqual([false, false])
  await userEvent.click(confirm)
  await expect.poll(() => [toggle.checked, shipyard.active]).toEqual([true, true])
  await expect.poll(() => screen.queryByRole('dialog')).toBeNull()
  await userEvent.click(toggle)
  await expect.poll(() => [toggle.checked, shipyard.active]).toEqual([false, false])
})

test('a refused deletion says why and leaves the row; the next one takes it away', async () => {
  const tenant = createTenant()
  renderWithTenant(<ExternalSync />, { tenant, userId: support })
  // An answer without an error but with null for the deletion counts as a refusal too.
  tenant.reply('DeleteExternalSync', { body: { data: { deleteExternalSync: null } }, times: 1 })
  await userEvent.click(await screen.findByRole('button', { name: 'Delete: Shipyard' }))
  const confirm = await screen.findByRole('button', { name: 'Delete' })
  await userEvent.click(confirm)
  await screen.findByText('The server has refused this change')
  expect(tenant.data.settings.externalSync.syncSettings[1]).toMatchObject({ deleted: false })
  // The same button is pressed again, so the dialog has to stay open after the refusal.
  await userEvent.click(confirm)
  await expect.poll(() => screen.queryByRole('group', { name: 'Shipyard' })).toBeNull()
})
