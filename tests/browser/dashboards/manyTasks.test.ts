/*
 * Loads a long task list page by page on a narrow screen, with one request refused along the way,
 * and then leaves it and returns. Later steps use the list as the earlier ones left it: all pages
 * must be loaded before titles are compared, and the list must be scrolled down before its place
 * can be kept. Searching the tasks and the team comes last.
 */
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { drawMember, openAs } from '../member'
import { clickBelowRows } from '../page'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

test('on a phone, a member reaches all of 75 tasks, though a page fails at first, and comes back to where they were', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const { members, posts } = tenant.data
  const member = drawMember(tenant, random, { id: members.find(({ username }) => username === 'lena.berg')!.id })
  // `&`, `=` and `+` separate or encode values in a query string, so the search for this title
  // below fails if they are not escaped.
  const title = `${drawWords(random, 1)}&b=${drawWords(random, 1)}+d`
  posts.find(({ content }) => content.title === 'Check the anchor winch')!.content.title = title
  await page.setViewportSize({ width: 390, height: 800 })
  await openAs(page, tenant, member, '/tasks')
  const main = page.getByRole('main')
  const tasks = main.locator('[data-rows] > *')
  const more = main.getByRole('button', { name: 'Load more tasks' })
  await more.waitFor()
  const reason = drawWords(random)
  // Set after the first page has arrived, so the refusal meets the request for a further one.
  tenant.reply('GetTasksAssignedToMe', { error: reason, times: 1 })
  await clickBelowRows(more)
  await main.getByText(reason).waitFor()
  await expectProblems(problems, new RegExp(reason))
  // The first click repeats the request that failed. At least 60 is enough there, and the last
  // page has to bring the full 75.
  for (const count of [60, 75]) {
    await clickBelowRows(more)
    await expect.poll(() => tasks.count()).toBeGreaterThanOrEqual(count)
  }
  expect(await more.count()).toBe(0)
  const titles = await tasks.locator('.row-title').allTextContents()
  // A task that came with two pages would appear twice and make the set smaller than the list.
  expect(new Set(titles).size).toBe(titles.length)

  // The 21st task lies far down, so opening it leaves the list scrolled.
  await tasks.nth(20).getByRole('button').click()
  await page.getByRole('dialog', { name: 'Post' }).getByRole('link', { name: 'Refit', exact: true }).click()
  await page.waitForURL('**/rooms/*')
  await page.goBack()
  // A negative lower edge puts the first task above the window, so the list is back at its old
  // place and not at the top.
  await expect.poll(() => tasks.first().evaluate((task) => task.getBoundingClientRect().bottom)).toBeLessThan(0)

  await main.getByRole('textbox', { name: 'Find tasks in this list' }).fill(title)
  // Exactly one row may remain, which also shows that the filter has taken effect.
  await expect.poll(() => tasks.locator('.row-title').allTextContents()).toEqual([expect.stringContaining(title)])

  await main.getByRole('tab', { name: 'My team by member' }).click()
  await main.getByRole('textbox').fill(drawWords(random))
  await main.getByRole('textbox').blur() // counts at once
  await main.getByText('No results').waitFor()
  await expectSound(page, main, 'members')
})
