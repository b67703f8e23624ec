/*
 * Tests the suppression list against a tenant made for each test: searching, opening a profile,
 * paging, taking addresses off and a first read that fails. The counter, such as 1–2 of 2, is what
 * most steps wait for, since it tells both the page and how many rows the search has left.
 */
import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test, vi } from 'vitest'
import { DataGrid } from '~/_components/DataGrid/dataGridIndex'
import EmailSuppressionList from '.'

// Fetched ahead, so that loading the grid's code does not use up the time of a test.
beforeAll(DataGrid.fetchCode)

/** By their addresses; of the first the member is known. */
function open(...emails: string[]) {
  // Ids count from 1. Only the first address gets a userId, so only its row has a button for the
  // profile.
  const tenant = createTenant()
  tenant.data.suppressedEmails = emails.map((email, index) => ({
    emailId: index + 1,
    email,
    userId: index ? undefined : 77,
  }))
  return renderWithTenant(<EmailSuppressionList />, { tenant, userId: 3 })
}
const filter = () => screen.getByLabelText('Filter')

test('addresses are found by any part, and by the id of their member', async () => {
  open('Ada@a.example', 'ben@b.example')
  await screen.findByText('1–2 of 2')
  // ADA matches in spite of its case and 77 only by the member's id. A blank matches both, since
  // the searched text has a space after each address.
  for (const [text, shown] of [
    ['ADA', '1–1 of 1'],
    ['77', '1–1 of 1'],
    [' ', '1–2 of 2'],
    ['nobody', '0–0 of 0'],
  ] as const) {
    // Typing would otherwise add to the text of the round before.
    await userEvent.clear(filter())
    await userEvent.type(filter(), text)
    await screen.findByText(shown)
  }
  screen.getByText('No results found')
})

test('an address leads to the profile of its member, and a search begins with its first page', async () => {
  vi.spyOn(globalThis, 'requestAnimationFrame').mockReturnValue(0) // the first rows of a page are enough
  // One address with a member and 101 without make 102, so the second page holds just two.
  const { sent } = open('ada@b.example', ...Array.from({ length: 101 }, (_, at) => `${at}@a.example`))
  await userEvent.click(await screen.findByLabelText('Open profile: ada@b.example'))
  await expect.poll(() => sent).toContainEqual({ GetMemberProfile: { userId: 77 } })
  await userEvent.keyboard('{Escape}')

  await userEvent.click(screen.getByLabelText(/next page/))
  await screen.findByText('101–102 of 102')
  await userEvent.type(filter(), '@a')
  await screen.findByText('1–100 of 101')
})

test('an address is listed until the server has taken it off, and others with it', async () => {
  const { tenant } = open('a@a.example', 'b@b.example', 'c@c.example')
  await userEvent.type(await screen.findByLabelText('Filter'), '.example')
  // Fails once, so the same button succeeds at the second press.
  tenant.reply('DeleteSuppressionEmailList', { error: 'The tide is out', times: 1 })
  await userEvent.click(await screen.findByLabelText('Reactivate: a@a.example'))
  await screen.findByText('The tide is out')
  screen.getByText('1–3 of 3')
  // Another address goes on the server in the meantime. With a deleted and c gone, only b may be
  // left: the grid has to take over the whole answer, not just drop the row that was pressed.
  tenant.data.suppressedEmails.pop()
  await userEvent.click(screen.getByLabelText('Reactivate: a@a.example'))
  await screen.findByText('1–1 of 1')
  screen.getByText('b@b.example')
  // The new list must not cost the user the search.
  expect(filter()).toHaveProperty('value', '.example')
  await expect.poll(() => screen.queryByText('The tide is out')).toBeNull()
  const { deleteSuppressionEmailList } = tenant.rootValue
  tenant.rootValue.deleteSuppressionEmailList = (...request) => {
    const list = deleteSuppressionEmailList(...request)
    return list.length ? list : (null as never) // as some servers say that nothing is left
  }
  await userEvent.click(screen.getByLabelText('Reactivate: b@b.example'))
  await screen.findByText('No suppressed addresses')
  // The pressed button went with the last row, and a browser then falls back to the body unless
  // the focus is passed on.
  expect(document.activeElement, 'the focus stays on the page').not.toBe(document.body)
})

test('a list that could not be read is no empty one', async () => {
  const tenant = createTenant()
  // Really empty, so that the same message is wrong before the retry and right after it.
  tenant.data.suppressedEmails = []
  tenant.reply('GetSuppressionEmailList', { error: 'The sea is rough', times: 1 })
  renderWithTenant(<EmailSuppressionList />, { tenant, userId: 3 })
  await screen.findByText('The sea is rough')
  expect(screen.queryByText('No suppressed addresses')).toBeNull()
  await userEvent.click(screen.getByText('Try again'))
  await screen.findByText('No suppressed addresses')
})
