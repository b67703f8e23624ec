/*
 * Follows a member on a narrow screen from their task list into a task, and from their trainings
 * into a course and back. The task and the course get drawn names before the page opens, and are
 * later found by them. At each stop the view is checked with `expectSound`, after a wait for
 * something that shows it has loaded.
 */
import { isNamedIn } from 'tenant/src/data/members'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { drawMember, openAs } from '../member'
import { test } from '../test'
import { drawWords } from '../writing'

test('on a phone a member filters their tasks, reads one, and goes into a course and back', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { members, posts, rooms } = tenant.data
  const member = drawMember(tenant, random, { id: members.find(({ username }) => username === 'lena.berg')!.id })
  const title = drawWords(random)
  // Uses the sample tenant's own rule for whether a member is named in a field, so a task picked
  // from these belongs in the list.
  const ofMember = posts.filter(({ content }) => isNamedIn(content.form.assigned_to?.value, member))
  // It must have high priority, or the filter below would remove it before it is opened.
  const task = ofMember.find(({ content: { form } }) => form.priority?.value === 'High' && form.due_date)!
  task.content.title = title
  const course = rooms.find(({ name }) => name === 'Welcome to the fleet')!
  course.name = drawWords(random)
  await page.setViewportSize({ width: 390, height: 800 })
  await openAs(page, tenant, member, '/tasks')
  const main = page.getByRole('main')
  const rows = main.locator('[data-rows] > *')

  await rows.first().waitFor()
  await main.getByRole('combobox', { name: 'Priority' }).click()
  await page.getByRole('option', { name: 'High' }).click()
  // Rows of other priorities may stay until the filtered answer is in, hence the poll. An empty
  // list would pass here, but the click on the task below needs its row.
  await expect.poll(() => rows.filter({ hasNotText: 'High' }).count()).toBe(0)
  await expectSound(page, main, 'tasks')
  await main.getByRole('button', { name: title }).click()
  const viewer = page.getByRole('dialog')
  await viewer.getByText(title).first().waitFor()
  await viewer.getByText('Assigned to').waitFor()
  await expectSound(page, viewer, 'a task')
  await viewer.getByRole('button', { name: 'Close' }).click()
  // The controls behind the dialog are used next, so it has to be gone first.
  await viewer.waitFor({ state: 'detached' })
  const order = main.getByRole('combobox', { name: 'Order' })
  await order.click()
  await page.getByRole('option', { name: 'Recent activity (latest to earliest)' }).click()
  // Zero means that the long label fits its field. A text of 240 px in a field of 200 would give
  // 40.
  await expect.poll(() => order.evaluate((field) => field.scrollWidth - field.clientWidth)).toBe(0)

  await page.getByRole('banner').getByRole('button', { name: 'Menu' }).click()
  await page.getByRole('link', { name: 'My training' }).click()
  const row = main.getByText(course.name)
  await row.waitFor()
  await expectSound(page, main, 'trainings')
  await row.click()
  // The pattern is open at the end, so a query after the room's number is accepted.
  await page.waitForURL(`**/rooms/${course.id}**`)
  await main.getByRole('button', { name: 'Who is who' }).waitFor()
  await expectSound(page, main, 'a course')
  await page.goBack()
  await row.waitFor()
})
