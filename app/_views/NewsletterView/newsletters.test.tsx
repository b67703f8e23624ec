import { fireEvent, screen, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createDesigner } from 'tenant/src/mailDesigner'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { afterAll, beforeAll, expect, test } from 'vitest'
import NewsletterView from '.'

const page = window as { mailDesigner?: ReturnType<typeof createDesigner> }
beforeAll(async () => {
  page.mailDesigner = createDesigner()
  await import('~/_components/Modals/modalBodies/NewsletterSettingsModalBody')
}, 60_000)
afterAll(() => {
  delete page.mailDesigner
})

const open = (tenant = createTenant()) =>
  renderWithTenant(<NewsletterView />, { tenant, userId: 3, start: '/newsletter' })
const switchOf = (name: string) => screen.findByRole('switch', { name: `Active: ${name}` })

test('each newsletter has a card with its rooms, which opens it', async () => {
  const tenant = createTenant()
  tenant.data.newsletters[1]!.roomIds = []
  open(tenant)
  const [first, second] = await screen.findAllByRole('group')
  const names = within(first!)
    .getAllByRole('listitem')
    .map(({ textContent }) => textContent)
  expect(names).toEqual(['Harbour news', 'Crew lounge', 'Dockyard'])
  expect(within(second!).queryAllByRole('listitem')).toEqual([])
  within(second!).getByRole('button', { name: 'Daily at 07:00 AM' })
  await userEvent.click(within(first!).getByRole('button', { name: 'Weekly on Monday at 09:30 AM' }))
  await screen.findByDisplayValue('The week on board')
})

test('a newsletter is on until the server has switched it off, by one press of two', async () => {
  const { tenant, sent } = open()
  const active = await switchOf('The week on board')
  const [newsletter] = tenant.data.newsletters
  const answer = tenant.hold('DisableNewsletter', { error: 'The sea is rough' })
  await userEvent.dblClick(active)
  answer()
  await screen.findByText('The sea is rough')
  await expect.poll(() => active).toHaveProperty('checked', true)
  expect(newsletter).toMatchObject({ status: 'active' })

  const refused = { data: { disableNewsletter: { __typename: 'Newsletter', id: 1, status: 'active' } } }
  tenant.reply('DisableNewsletter', { body: refused, times: 1 })
  await userEvent.click(active)
  await screen.findByText('The server has refused this change')

  await userEvent.click(active)
  await expect.poll(() => active).toHaveProperty('checked', false)
  expect(newsletter).toMatchObject({ status: 'inactive' })
  expect(sent.filter((request) => 'DisableNewsletter' in request)).toHaveLength(3)
  expect(screen.queryByRole('dialog')).toBeNull()
  await userEvent.click(active)
  await expect.poll(() => active).toHaveProperty('checked', true)
})

test('a newsletter that is not saved stays as it is written, with the reason', async () => {
  const { tenant } = open()
  await userEvent.click(await screen.findByRole('button', { name: 'Weekly on Friday at 04:00 PM' }))
  const subject = await screen.findByRole('textbox', { name: 'Subject' })
  fireEvent.change(subject, { target: { value: 'Tides' } })
  tenant.reply('UpdateNewsletter', { error: 'The sea is rough', times: 1 })
  const save = screen.getByRole('button', { name: 'Save newsletter' })
  await userEvent.click(save)
  await within(screen.getByRole('dialog')).findByText('The sea is rough')
  expect(subject).toHaveProperty('value', 'Tides')
  await userEvent.click(save)
  await screen.findByRole('group', { name: 'Tides' })
  await expect.poll(() => screen.queryByRole('dialog')).toBeNull()
})

test('a list that could not be read can be tried again, and is not called empty', async () => {
  const tenant = createTenant()
  tenant.data.newsletters = []
  tenant.reply('GetAllNewsletters', { error: 'The sea is rough', times: 1 })
  open(tenant)
  await screen.findByText('The sea is rough')
  expect(screen.queryByText('No newsletters yet')).toBeNull()
  fireEvent.click(screen.getByRole('button', { name: 'Try again' }))
  await screen.findByText('No newsletters yet')
})

test.each([undefined, { enabled: false }, { enabled: 'true' as never }])(
  'a tenant with the settings %j sends none, and shows no page for them',
  (newsletter_settings) => {
    const { history } = renderWithTenant(<NewsletterView />, {
      userId: 3,
      start: '/newsletter',
      appSettings: { newsletter_settings },
    })
    expect(history.location.pathname).toBe('/')
  },
)
