/*
 * Tests the dialog for the holders of a badge against a simulated tenant, from the picking of
 * members to the removal of holders and the upload of a file. Each test draws the dialog for a
 * badge whose number of holders it knows, presses what a member would press and then looks at the
 * screen, the sent requests or the tenant's data. Failures are arranged with `tenant.reply` and
 * `times: 1`, so the next try gets the ordinary answer.
 */
import { screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { changeUnanswered } from 'tests/changeUnanswered'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test } from 'vitest'
import BadgeMemberModalBody from '.'

// Loads the picker ahead, with a minute to do so, so that its import doesn't use up the short
// waits within the tests.
beforeAll(() => import('~/_components/AutoComplete/MultipleAutoComplete'), 60_000)

/**
 * Ids of badges in the fresh tenant. The first has three holders and the second has one, which the
 * counts below rely on.
 */
const [FIRST_AIDER, NIGHT_OWL] = [1, 3]
const draw = (badgeId: number, tenant = createTenant()) =>
  renderWithTenant(<BadgeMemberModalBody badgeId={badgeId} closeModal={() => {}} />, { tenant })
/**
 * Looks for the button at once and throws if it isn't there, so whatever brings it up has to be
 * awaited first; `pickerOf` waits by itself.
 */
const press = (name: string) => userEvent.click(screen.getByRole('button', { name }))
const pickerOf = (name: string) => screen.findByRole('combobox', { name })
async function pick(picker: HTMLElement, name: string) {
  await userEvent.type(picker, name)
  // The pattern finds the name within a longer option text. The search may take longer than the
  // usual second of waiting.
  await userEvent.click(await screen.findByRole('option', { name: new RegExp(name) }, { timeout: 3000 }))
}

test('members who were picked stay so when the server refuses, and are told of once they have the badge', async () => {
  const { tenant, sent } = draw(NIGHT_OWL)
  await screen.findByText('1 member')
  await press('Add member')
  await pick(await pickerOf('Award badge'), 'Eva')
  tenant.reply('AddBadgeToMultipleUsers', { body: { data: { addBadgeToMultipleUsers: null } }, times: 1 })
  await press('Award badge')
  await screen.findByText('The server has refused this change')
  // Pressed again without picking anybody: the award can reach Eva only if she was kept after the
  // refusal.
  await press('Award badge')
  const report = within(await screen.findByRole('dialog'))
  expect(report.getByRole('list', { name: 'Successful Associations' }).textContent).toBe('ID: 5')
  await userEvent.click(report.getByRole('button', { name: 'Got it' }))
  await screen.findByText('2 members')

  // Opened anew, the search has to be empty. Three requests are counted, the refused, the accepted
  // and this one, and the last must carry no ids.
  await press('Add member')
  await press('Award badge')
  await waitFor(() => expect(sent.filter((each) => 'AddBadgeToMultipleUsers' in each)).toHaveLength(3))
  expect(sent.findLast((each) => 'AddBadgeToMultipleUsers' in each)).toEqual({
    AddBadgeToMultipleUsers: { input: { badgeId: NIGHT_OWL, userIds: [], emails: [], showInProfile: false } },
  })
})

test('only holders are offered to take the badge from', async () => {
  draw(FIRST_AIDER)
  const picker = await pickerOf('3 members')
  await userEvent.click(picker)
  await waitFor(() => expect(screen.getAllByRole('option')).toHaveLength(3))
})

test('who has lost the badge while the line was down leaves the list, and the count follows', async () => {
  const { tenant } = draw(FIRST_AIDER)
  await pick(await pickerOf('3 members'), 'Ben')
  const remove = await screen.findByRole('button', { name: /Remove.*Ben/ })
  await changeUnanswered(tenant, 'RemoveBadgeFromUser', true, () => userEvent.click(remove))
  await waitFor(() => expect(remove.isConnected).toBe(false), { timeout: 3000 })
  // Checked after the row has gone, as a message that the line is down would have had its chance
  // by then.
  expect(screen.queryByText(/can’t be reached/)).toBeNull()
  await pickerOf('2 members')
})

test('a badge that can’t be read can be asked for again; one that is gone says so', async () => {
  const tenant = createTenant()
  tenant.reply('GetBadgeDetails', { error: 'Not today', times: 1 })
  draw(FIRST_AIDER, tenant)
  await screen.findByText('Not today')
  // Emptied between the two readings, so the first fails with an error and the second is answered,
  // but without the badge.
  tenant.data.badges = []
  await press('Try again')
  // The old message has to go first, or the alert found next could still be that one.
  await waitFor(() => expect(screen.queryByText('Not today')).toBeNull())
  await screen.findByRole('alert')
  // A count of 0 would pass a missing badge off as one without holders.
  expect(screen.queryByText('0 members')).toBeNull()
})

test('what a file looks like can be read after a tap', async () => {
  draw(FIRST_AIDER)
  const info = await screen.findByRole('button', { name: 'Badges upload format' })
  await userEvent.click(info)
  await userEvent.unhover(info)
  await userEvent.hover(document.body) // what closes by itself has done so
  // The description is attached only while it is open, so the attribute tells whether it can be
  // read.
  expect(info.closest('[aria-describedby]')).not.toBeNull()
  await userEvent.tab()
  await waitFor(() => expect(info.closest('[aria-describedby]')).toBeNull())
})

test('whom a file names is kept until the server takes it', async () => {
  const { tenant, container } = draw(NIGHT_OWL)
  await screen.findByText('1 member')
  const [first] = tenant.data.members
  // The same address stands in two rows under the heading, and the dialog must list it once.
  const file = new File([`email\n${first!.email}\n${first!.email}\n`], 'holders.csv', { type: 'text/csv' })
  await userEvent.upload(container.querySelector('input[type=file]')!, file)
  const found = within(await screen.findByRole('dialog', { name: 'Award this badge to' }))
  tenant.reply('AddBadgeToMultipleUsers', { error: 'Not today', times: 1 })
  await userEvent.click(found.getByRole('checkbox'))
  await userEvent.click(found.getByRole('button', { name: 'Upload' }))
  await found.findByText('Not today')
  expect(found.getByRole('group', { name: 'Email addresses:' }).textContent).toBe(first!.email)
  await userEvent.click(found.getByRole('button', { name: 'Upload' }))
  // The usual normalizer trims the text, and the leading space would never match; `String` leaves
  // it as it is.
  await screen.findByText(` - ${first!.email}`, { normalizer: String })
  // The tick set before the failed try has to survive it as well: it arrives as `showInProfile:
  // true`.
  expect(first!.badges).toMatchObject([{ badge: { id: NIGHT_OWL }, showInProfile: true }])
})
