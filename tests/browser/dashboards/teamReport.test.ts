/*
 * Takes a manager through ordering the team's report by mail: a malformed address, a refused
 * order, then two that succeed. The tenant's record of requests and its outbox show what really
 * went out, against what the page tells the reader.
 */
import { expect } from 'vitest'
import { openAs } from '../member'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

test('a manager hears of the team’s report only once the server has taken the order', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const { members } = tenant.data
  const isManager = ({ id }: { id: number }) => members.some(({ managerIds }) => managerIds.includes(id))
  // Managing is not a level but follows from being named in somebody's managerIds; an
  // administrator is left out on purpose of the search.
  await openAs(page, tenant, members.find((member) => member.adminLevel === 'none' && isManager(member))!, '/tasks')
  await page.getByRole('tab', { name: 'My team by member' }).click()
  const openReport = page.getByRole('button', { name: 'Download' })
  const field = page.getByRole('dialog').getByRole('textbox', { name: 'Email address' })
  const confirm = page.getByRole('dialog').getByRole('button', { name: 'Confirm' })
  const promise = page.getByText('The report is being written.')
  const mailed = () => tenant.data.outbox.map(({ to }) => to)
  const [name, reason] = [drawWords(random, 1), drawWords(random)]
  const address = `${name}@kiel.example`

  await openReport.click()
  await field.fill(name)
  await confirm.click()
  await page.getByText('This is not an email address.').waitFor()
  // The word without an @ is stopped in the page, before any request.
  expect(tenant.received('GetMyTeamXLS')).toEqual([])

  tenant.reply('GetMyTeamXLS', { error: reason, times: 1 })
  await field.fill(address)
  // Enter in the field has to order just as Confirm does.
  await field.press('Enter')
  await page.getByRole('dialog').getByText(reason).waitFor()
  await expectProblems(problems, new RegExp(reason))
  // After a refusal the address stays to be sent again, and neither promise nor mail may exist.
  expect([await field.inputValue(), await promise.count(), mailed()]).toEqual([address, 0, []])

  await confirm.click()
  await promise.waitFor()
  await field.waitFor({ state: 'detached' })
  await openReport.click()
  await field.fill(address)
  await confirm.click()
  await field.waitFor({ state: 'detached' })
  // Two accepted orders make two mails, even to the same address; the refused one left none.
  expect(mailed()).toEqual([address, address])
})
