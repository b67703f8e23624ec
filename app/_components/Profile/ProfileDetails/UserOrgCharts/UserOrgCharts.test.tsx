import { screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { loseAnswer } from 'tests/loseAnswer'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { UserOrgCharts } from './UserOrgCharts'

/** Ben reports to Ada, and Chiara to Ben. Nobody else reports to anybody. */
function createOrganisation() {
  const tenant = createTenant()
  const managerIds: Record<number, number[]> = { 2: [1], 3: [2] }
  for (const member of tenant.data.members) member.managerIds = managerIds[member.id] ?? []
  const managersOf = (id: number) => tenant.data.members.find((member) => member.id === id)?.managerIds
  return { tenant, managersOf }
}
const group = (name: string) => screen.getByRole('group', { name })
const press = async (name: string) => userEvent.click(await screen.findByRole('button', { name }))

test.each([
  { who: 'a member sees managers and reports', reader: 5, of: 2, viewOnly: false, shows: ['Organisation'] },
  { who: 'an administrator can edit them', reader: 4, of: 2, viewOnly: false, shows: ['Organisation', 'Edit'] },
  { who: 'not where they are only to be read', reader: 1, of: 2, viewOnly: true, shows: ['Organisation'] },
  {
    who: 'an administrator can begin an empty chart',
    reader: 1,
    of: 6,
    viewOnly: false,
    shows: ['Organisation', 'Edit'],
  },
  { who: 'to others an empty chart is nothing', reader: 5, of: 6, viewOnly: false, shows: [] },
])('$who', async ({ reader, of, viewOnly, shows }) => {
  const { tenant } = createOrganisation()
  const appSettings = { org_charts_settings: { enabled: true, viewOnly } }
  const { sent } = renderWithTenant(<UserOrgCharts userId={of} />, { tenant, userId: reader, appSettings })
  const shown = () => [
    ...screen.queryAllByRole('heading').map(({ textContent }) => textContent),
    ...screen.queryAllByRole('button', { name: 'Edit the organisation' }).map(() => 'Edit'),
  ]
  await expect.poll(() => sent.length).toBeGreaterThan(1)
  await expect.poll(shown).toEqual(shows)
  expect(screen.queryAllByRole('group')).toHaveLength(of === 2 ? 2 : 0)
})

test('managers and reports are added and removed; a refusal is told, and changes nothing', async () => {
  const { tenant, managersOf } = createOrganisation()
  renderWithTenant(<UserOrgCharts userId={2} />, { tenant })
  await press('Edit the organisation')

  tenant.reply('RemoveUserFromManagerInOrgCharts', { error: 'The sea is rough', times: 1 })
  await press('Remove Chiara Rossi')
  await screen.findByText('The sea is rough')
  within(group('Direct reports')).getByText('Chiara Rossi')
  loseAnswer(tenant, 'GetUserOrgCharts') // on a bad line the charts follow later
  await press('Remove Chiara Rossi')
  await waitFor(() => expect(screen.queryByText('Chiara Rossi')).toBeNull(), { timeout: 5000 })
  expect(managersOf(3)).toEqual([])

  await press('Add a direct report')
  const dialog = within(await screen.findByRole('dialog', { name: 'Add a direct report' }))
  await userEvent.type(await dialog.findByRole('combobox'), 'Eva')
  await userEvent.click(await screen.findByRole('option', { name: /Eva/ }, { timeout: 3000 }))
  tenant.reply('AddUserToManagerInOrgCharts', { error: 'Not today', times: 1 })
  const add = dialog.getByRole('button', { name: 'Add as direct report' })
  await userEvent.click(add)
  await dialog.findByText('Not today')
  await userEvent.click(add)
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  within(group('Direct reports')).getByText('Eva Brandt')
  expect(managersOf(5)).toEqual([2])

  // whoever is chosen in the place of the present manager is added beside them
  await press('Name another manager')
  const next = within(await screen.findByRole('dialog', { name: 'Name another manager' }))
  const field = await next.findByRole('combobox')
  await userEvent.clear(field)
  await userEvent.type(field, 'Dmitri')
  await userEvent.click(await screen.findByRole('option', { name: /Dmitri/ }, { timeout: 3000 }))
  await userEvent.click(next.getByRole('button', { name: 'Name another manager' }))
  await waitFor(() => expect(managersOf(2)).toEqual([1, 4]))
  await within(group('Manager')).findByText('Dmitri Halonen')
  await press('Remove Ada Lindqvist')
  await waitFor(() => expect(managersOf(2)).toEqual([4]))
})

test('a chart that could not be read says so, unless it is known already', async () => {
  const { tenant } = createOrganisation()
  tenant.reply('GetUserOrgCharts', { error: 'No charts' })
  const { rerender } = renderWithTenant(<UserOrgCharts userId={2} />, { tenant })
  await screen.findByText('No charts')
  tenant.reply('GetUserOrgCharts', {})
  await press('Try again')
  await screen.findByText('Ada Lindqvist')

  rerender(null)
  tenant.reply('GetUserOrgCharts', { error: 'No charts' })
  rerender(<UserOrgCharts userId={2} />)
  screen.getByText('Ada Lindqvist')
  await new Promise((done) => setTimeout(done, 100))
  screen.getByText('Ada Lindqvist')
})
