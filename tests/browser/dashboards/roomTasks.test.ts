/*
 * Works through a room's long list of tasks after the request for the dashboard's information has
 * failed once. All rows are loaded first, since their titles are the yardstick for what follows:
 * finishing one task has to take away that title alone and leave the focus at the same place. Only
 * then is the failed part tried again, which brings the filters needed to search for a title with
 * special signs.
 */
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { drawMember, openAs } from '../member'
import { clickBelowRows } from '../page'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

test('a member finishes a task far down a room’s list and stays there, and finds one by a title full of signs', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const { members, posts, rooms } = tenant.data
  const room = rooms.find(({ name }) => name === 'Refit')!
  const member = drawMember(tenant, random, { id: members.find(({ username }) => username === 'lena.berg')!.id })
  // The signs &, % and + have meanings of their own in a URL, so a search that did not encode them
  // would look for something else.
  const title = `${drawWords(random, 1)}&${drawWords(random, 1)} 50%+`
  posts.find(({ content }) => content.title === 'Check the anchor winch')!.content.title = title
  const reason = drawWords(random)
  // Refused once only; the list of tasks has to work meanwhile, and Try again further down
  // succeeds.
  tenant.reply('GetTaskDashboardInfo', { error: reason, times: 1 })
  await openAs(page, tenant, member, `/rooms/${room.id}?page=tasks`)
  await page.getByText(reason).waitFor()
  await expectProblems(problems, new RegExp(reason))

  const rows = page.getByRole('button').filter({ hasText: `${room.name} > ` })
  const titles = () => rows.locator('.row-title').allTextContents()
  const more = page.getByRole('button', { name: 'Load more tasks' })
  for (const count of [60, 75]) {
    await clickBelowRows(more)
    await expect.poll(() => rows.count()).toBe(count)
  }
  expect(await more.count()).toBe(0)
  const all = await titles()
  // Rows are told apart by title from here on, so no title may occur twice, nor a task be loaded
  // twice.
  expect(new Set(all).size).toBe(all.length)

  // From 40 to 69: a draw of 0.5 gives 55. With 75 rows there is always one left to take, even if
  // the row at 69 has to be skipped.
  const start = 40 + Math.floor(random() * 30)
  const place = all.findIndex((each, at) => at >= start && each !== title) // that one is still to be found
  const done = all[place]!
  const share = async () => Number(await page.getByRole('progressbar').getAttribute('aria-valuenow'))
  const before = await share()
  await rows.nth(place).click()
  const viewer = page.getByRole('dialog', { name: 'Post', exact: true })
  await viewer.getByRole('button', { name: 'Completed', exact: true }).click()
  await expect
    .poll(() => posts.find(({ content }) => content.title === done)!.content.form.done?.value)
    .toBe('Completed')
  await page.keyboard.press('Escape')
  await expect.poll(titles).toEqual(all.filter((each) => each !== done))
  // The row that moved up into the gap has the focus, so the reader is not thrown back to the top
  // of the list.
  await rows.nth(place).and(page.locator(':focus')).waitFor()
  expect(await share()).toBeGreaterThan(before)

  await page.getByRole('button', { name: 'Try again' }).click()
  await page.getByRole('combobox', { name: 'Priority' }).waitFor()
  await page.getByRole('textbox', { name: 'Find tasks in this list' }).fill(title)
  await expect.poll(titles).toEqual([title])
  await expectSound(page, page.getByRole('main'), 'a room’s tasks')
})
