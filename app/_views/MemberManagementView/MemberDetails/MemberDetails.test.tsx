/*
 * Runs the member table against a simulated tenant, whose replies can be made to fail and whose
 * requests can be altered. The tests cover three things that are easily lost: a failure must not
 * look like an empty result, a search must not keep the old page, and paging must follow the
 * server rather than the size asked for.
 */
import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { toMerged } from 'es-toolkit'
import { createTenant } from 'tenant/src/tenant'
import { answerWith } from 'tests/answerWith'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test, vi } from 'vitest'
import { DataGrid } from '~/_components/DataGrid/dataGridIndex'
import MemberDetails from '.'

beforeAll(DataGrid.fetchCode)

test('members who could not be read are no empty list, and a report is confirmed once it is on its way', async () => {
  const tenant = createTenant()
  // Keeps the first six, which gives the '6 members found' below.
  tenant.data.members.splice(6)
  tenant.reply('GetAppMemberDetails', { error: 'The sea is rough', times: 1 })
  renderWithTenant(<MemberDetails />, { tenant, userId: 3 })
  await screen.findByText('The sea is rough')
  expect(screen.queryByText(/members found/)).toBeNull()
  await userEvent.click(screen.getByText('Try again'))
  await screen.findByText('6 members found')

  // The first request fails and the second does not, so the dialog must stay open with its Confirm
  // button for another try.
  tenant.reply('GetAppMemberDetailsCSV', { error: 'The tide is out', times: 1 })
  answerWith(tenant, 'GetAppMemberDetailsCSV', false)
  await userEvent.click(screen.getByLabelText('Have the list mailed (CSV)'))
  await userEvent.click(await screen.findByText('Confirm'))
  await screen.findByText('The tide is out')
  expect(screen.queryByText(/report is being/)).toBeNull()
  await userEvent.click(screen.getByText('Confirm'))
  await screen.findByText(/report is being/)
})

test('a search begins with its first page, wherever the table was before', async () => {
  const tenant = createTenant()
  const { members } = tenant.data
  const called = (displayName: string, at: number) => ({ ...members[0]!, id: at + 1, displayName })
  // Makes 102 members: Cook and Sailor 0 to 98 fill the first page of 100, Sailor 99 and 100 the
  // second.
  tenant.data.members = ['Cook', ...Array.from({ length: 101 }, (_, at) => `Sailor ${at}`)].map(called)
  vi.spyOn(globalThis, 'requestAnimationFrame').mockReturnValue(0) // the first rows of a page are enough
  renderWithTenant(<MemberDetails />, { tenant })
  await screen.findByText('Cook')
  await userEvent.click(screen.getByLabelText(/next page/))
  await screen.findByText('Sailor 100')

  await userEvent.type(screen.getByRole('textbox'), 'Sailor')
  await screen.findByText('101 members found')
  // Had the search kept the second page's cursor, the 101 matches would be read from near their
  // end and Sailor 0 would be missing.
  await screen.findByText('Sailor 0')
})

test('where a server sends fewer rows than it is asked for, all members can still be reached', async () => {
  const tenant = createTenant()
  const { execute } = tenant
  tenant.data.members.splice(130)
  // Lowers take from 100 to 50 on its way to the server, so 130 members need three pages.
  tenant.execute = (request, ...rest) => execute(toMerged(request, { variables: { input: { take: 50 } } }), ...rest)
  vi.spyOn(globalThis, 'requestAnimationFrame').mockReturnValue(0)
  renderWithTenant(<MemberDetails />, { tenant })
  const turnPage = () => userEvent.click(screen.getByLabelText(/next page/))
  await screen.findByText('1–50 of 130')
  tenant.reply('GetAppMemberDetails', { error: 'The sea is rough', times: 1 })
  await turnPage()
  // The retry must read the second page again, not return to the first.
  await userEvent.click(await screen.findByText('Try again'))
  await screen.findByText('51–100 of 130')
  await screen.findByText(tenant.data.members[50]!.displayName)
  await turnPage()
  await screen.findByText('101–130 of 130')
  await screen.findByText(tenant.data.members[100]!.displayName)
  expect(screen.getByLabelText(/next page/)).toHaveProperty('disabled', true)
})
