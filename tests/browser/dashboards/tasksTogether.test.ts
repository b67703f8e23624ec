/*
 * Lets a manager and a member work on one task from two browser pages that share a tenant. The
 * member's list is loaded before the task exists, so coming back to it later has to show what the
 * manager has published since. Once the member completes the task it leaves the list and the focus
 * passes to a neighbour. The end turns to requests that fail or hang: one list tells the reason,
 * while the other shows what was loaded before.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { drawMember, openAs, openElsewhere } from '../member'
import { expectProblems, test } from '../test'
import { drawWords, writingOf } from '../writing'

const goTo = (page: Page, name: string) => page.getByRole('link', { name, exact: true }).click()

test('a task that a manager assigns shows on both sides, until the member has completed it', async ({
  page,
  browser,
  random,
  problems,
  server: { tenant },
}) => {
  const { members, rooms } = tenant.data
  const refit = rooms.find(({ name }) => name === 'Refit')!
  // An owner of the room, who publishes in it, and who must also be somebody's manager for the
  // next draw to find a member.
  const manager = drawMember(tenant, random, { id: refit.ownerIds[0] })
  const member = drawMember(tenant, random, {
    id: members.findLast(({ managerIds }) => managerIds.includes(manager.id))!.id,
  })
  const [title, reason] = [drawWords(random), drawWords(random)]
  const list = page.getByRole('main')
  const task = list.getByRole('button', { name: title })
  await openAs(page, tenant, member, '/tasks')
  // The list must have been shown once before the task is assigned; otherwise the return to it
  // would be a first load.
  await list.getByRole('button', { name: 'Refit >' }).first().waitFor()
  await goTo(page, 'Refit')

  const managerPage = await openElsewhere(browser, tenant, manager)
  // What is taken out here is called by itself; the title field stays in the remaining object.
  const { begin, drawer, press, ...post } = writingOf(managerPage)
  await begin('Refit', 'Work orders')
  await post.title.fill(title)
  await drawer.getByRole('combobox', { name: 'Assigned to' }).fill(member.displayName)
  await managerPage.getByRole('option', { name: member.displayName }).click()
  await press('Publish')
  await managerPage.waitForURL('**/posts/*')
  await goTo(managerPage, 'My tasks')
  await managerPage.getByRole('tab', { name: 'Assigned by me' }).click()
  const search = managerPage.getByRole('textbox', { name: 'Find tasks in this list' })
  await search.fill(title)
  await search.blur() // counts at once
  await managerPage.getByRole('main').getByRole('button', { name: title }).waitFor()

  await goTo(page, 'My tasks')
  await task.click()
  const viewer = page.getByRole('dialog', { name: 'Post', exact: true })
  await viewer.getByRole('button', { name: 'Completed', exact: true }).click()
  // The task was published last and nothing has been written since, so it is the last post of the
  // tenant.
  await expect.poll(() => tenant.data.posts.at(-1)!.content.form.done?.value).toBe('Completed')
  await page.keyboard.press('Escape')
  await task.waitFor({ state: 'detached' })
  // the next task has the focus
  expect(await page.evaluate(() => !!document.activeElement?.closest('[data-rows]'))).toBe(true)

  tenant.reply('GetMyTeamTasks', { error: reason })
  await page.getByRole('tab', { name: 'My team by task' }).click()
  await list.getByText(reason).waitFor()
  await expectProblems(problems, new RegExp(reason))
  // The answer is kept back until the returned function is called, so the rows that appear
  // meanwhile must come from the earlier load.
  const answer = tenant.hold('GetTasksAssignedToMe')
  await page.getByRole('tab', { name: 'Assigned to me' }).click()
  await list.getByRole('button', { name: 'Refit >' }).first().waitFor()
  // Let go at the end, so that no request is left hanging.
  answer()
})
