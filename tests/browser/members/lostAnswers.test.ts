/*
 * Makes a member room owner from far down a long list, where the change reaches the server but its
 * answer is lost. Once the line is mended, the list has to show the new owner without a second
 * request. Meanwhile the scroll position, the loaded rows and the text being typed beside the list
 * must stay as they are.
 */
import { range } from 'es-toolkit'
import { expect } from 'vitest'
import { breakLine } from '../breakLine'
import { administratorOf, openAs } from '../member'
import { forgiveProblems, test, UNREACHABLE } from '../test'
import { drawWords } from '../writing'

test('a long list is true again after a lost answer; its place stays, and so do words typed beside it', async ({
  page,
  problems,
  random,
  server: { tenant },
}) => {
  // `range` leaves out its end, so the room has the members 1 to 130.
  tenant.data.rooms[0]!.memberIds = range(1, 131)
  await openAs(page, tenant, administratorOf(tenant), '/rooms/1/members/2')
  await page.getByRole('button', { name: 'Edit', exact: true }).click()
  const job = page.getByRole('textbox', { name: 'Job', exact: true })
  await job.fill('')

  const list = page.locator('[data-rows]')
  const rows = list.locator('> *')
  await list.hover()
  while ((await rows.count()) <= 60) await page.mouse.wheel(0, 2000)
  const row = rows.nth(64)
  await row.scrollIntoViewIfNeeded()
  await row.getByRole('button', { name: 'More' }).click()
  const mend = await breakLine(page, 'setMemberAsRoomOwner', true)
  await page.getByRole('menuitemcheckbox', { name: 'Room owner' }).click()
  const place = () => row.evaluate((element) => Math.round(element.getBoundingClientRect().top))
  const before = await place()
  await page
    .getByText(/can’t be reached/)
    .first()
    .waitFor()
  const words = drawWords(random)
  await job.click()
  // Not awaited here: at 100 ms a key the typing is still going on while the line is mended, so
  // the list refreshes in the middle of it.
  const typed = page.keyboard.type(words, { delay: 100 })
  await mend()
  await row.getByText('Owner').waitFor()
  await typed
  expect([await job.inputValue(), await place(), (await rows.count()) > 60]).toEqual([words, before, true])
  expect(tenant.received('setMemberAsRoomOwner')).toHaveLength(1)
  forgiveProblems(problems, UNREACHABLE)
})
