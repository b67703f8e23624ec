/*
 * Runs the profile and its form against a simulated tenant, from the viewpoint of different
 * viewers. Each test prepares the tenant's data or replies first, then opens the settings and
 * works through the buttons as a member would. The outcome is read from the page and, for saves,
 * from the tenant's data as well.
 */
import { screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { UserSettings } from '../profileIndex'

/**
 * Ids count from 1, so a member sits in the tenant's list at the id less one: 2 is found at index
 * 1.
 */
const [ADA, BEN, CHIARA, DMITRI, FARID] = [1, 2, 3, 4, 6]

/**
 * The first id is whose profile is shown, the second who looks at it. A tenant that needs
 * preparing has to be passed in, since otherwise a new one is made here.
 */
function open(userId: number, viewerId: number, tenant = createTenant()) {
  const shown = renderWithTenant(<UserSettings userId={userId} />, { tenant, userId: viewerId })
  const press = async (name: string) => userEvent.click(await screen.findByRole('button', { name }))
  return { ...shown, tenant, press }
}

// Tabs and the edit button go to administrators, team administrators and the member, but the
// personnel number only to the first of these, in the profile as well as in the form.
test.each([
  ['an administrator', ADA, BEN, { tabs: 5, secret: true }],
  ['a team administrator', DMITRI, BEN, { tabs: 5, secret: false }],
  ['the member himself', BEN, BEN, { tabs: 5, secret: false }],
  ['another member', FARID, BEN, { tabs: 0, secret: false }],
])('%s gets what is for them', async (_, viewerId, userId, { tabs, secret }) => {
  const tenant = createTenant()
  const ben = tenant.data.members[1]!
  const biography = null // as some servers hold an empty field
  Object.assign(ben.customFormFields, { biography, personnel_number: { name: 'personnel_number', value: '4711' } })
  const { press } = open(userId, viewerId, tenant)
  // The alias shows that the profile has arrived, so that what is missing below is not merely
  // still loading.
  await screen.findByText('@ben')
  await waitFor(() => expect(screen.queryAllByText('4711')).toHaveLength(secret ? 1 : 0))
  expect(document.querySelectorAll('[role=tab] [role=img]')).toHaveLength(tabs)
  if (!tabs) return expect(screen.queryByRole('button', { name: 'Edit' })).toBeNull()
  await press('Edit')
  await screen.findByRole('textbox', { name: 'Mobile' }, { timeout: 10_000 })
  expect(screen.queryAllByRole('textbox', { name: 'Personnel number' })).toHaveLength(secret ? 1 : 0)
})

// Every plain object inherits members of these names, so a careless lookup by field name would
// find a function instead of nothing.
test.each(['constructor', 'toString'])('a field may go by the name "%s"', async (name) => {
  const tenant = createTenant()
  tenant.data.forms.flatMap(({ fields }) => fields).find((field) => field.name === 'mobile_number')!.name = name
  const { press } = open(BEN, BEN, tenant)
  await press('Edit')
  const mobile = await screen.findByRole('textbox', { name: 'Mobile' }, { timeout: 10_000 })
  // An inherited function taken for the value would show up here as text.
  expect(mobile).toHaveProperty('value', '')
  await userEvent.type(mobile, '12')
  await press('Save changes')
  await screen.findByText('12')
})

test('names and alias can be changed while the form can’t be read; a refused save tells why and loses nothing', async () => {
  const tenant = createTenant()
  tenant.reply('GetForm', { error: 'The sea is rough' })
  // Only the first save is refused, so the second press of the same button gets through. The
  // form's error has no such limit.
  tenant.reply('UpdateUserProfile', { error: 'Not today', times: 1 })
  const { press } = open(BEN, CHIARA, tenant)
  await press('Edit')
  const name = await screen.findByRole('textbox', { name: 'First name' }, { timeout: 10_000 })
  await screen.findByText('The sea is rough')
  await userEvent.clear(name)
  await userEvent.type(name, 'Benno')
  await press('Save changes')
  await screen.findByText('Not today')
  // The refusal must leave the typed name in place, or the second save would send the old one.
  expect(name).toHaveProperty('value', 'Benno')
  await press('Save changes')
  // The save button goes once the form has turned back into the profile, and only then is the
  // tenant's data worth reading.
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Save changes' })).toBeNull())
  expect(tenant.data.members[1]).toMatchObject({ firstName: 'Benno', displayName: 'Benno Okafor' })
})

test('a profile says that its alias isn’t saved only until it is', async () => {
  const { press, tenant } = open(BEN, CHIARA)
  await press('Edit')
  // The alias has its own way in: its field appears only after this second press and a
  // confirmation.
  await press('Edit')
  await press('Confirm')
  const field = await screen.findByRole('textbox', { name: 'Alias' })
  await userEvent.type(field, '.o')
  // Saving the rest of the form must not pass over the alias that is still being edited, so the
  // form warns instead.
  await press('Save changes')
  await screen.findByText("The alias isn't saved yet")
  // Holds back the tenant's answer until the returned function is called, which leaves time to
  // type during the save.
  const answer = tenant.hold('UpdateUserAlias')
  await press('Save')
  await userEvent.type(field, 'kafor') // which would go with the field
  // The field takes nothing while its save is under way, so what is shown and what is stored both
  // end as "ben.o".
  expect(field).toHaveProperty('value', 'ben.o')
  answer()
  await waitFor(() => expect(screen.queryByText("The alias isn't saved yet")).toBeNull())
  expect(tenant.data.members[1]!.alias).toBe('ben.o')
})

test('an address from a phone leads to the profile where there are no settings of a phone', async () => {
  renderWithTenant(<UserSettings userId={BEN} />, { userId: BEN, start: '/members/2/profile#mobile' })
  await screen.findByText('@ben')
})

test('who has no badges yet can be given one, also where the server answers null for them', async () => {
  const tenant = createTenant()
  const { execute } = tenant
  // The original function is taken out beforehand, since calling it through the tenant here would
  // call this wrapper again without end. Only answers that carry a profile are changed.
  tenant.execute = async (request, userId) => {
    const answer = (await execute(request, userId)) as { data?: { getMemberProfile?: object } }
    if (answer.data?.getMemberProfile) Object.assign(answer.data.getMemberProfile, { badges: null })
    return answer
  }
  open(BEN, ADA, tenant)
  await screen.findByRole('button', { name: 'Add badge' })
})

test('an id of no member says so', async () => {
  open(4711, ADA)
  await screen.findByText('This is gone, or not open to you.')
})
