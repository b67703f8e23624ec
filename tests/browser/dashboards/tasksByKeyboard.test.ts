/*
 * Walks a manager through the lists of tasks with Tab, arrows and Enter, while a watcher started
 * at the first tab gathers what it finds amiss with the focus until the end. Twice a task is
 * opened and marked as completed in the tenant's data behind the open dialog, so that closing the
 * dialog has to bring the news. In the team's list the task stays and the count rises; in the
 * manager's own list the row goes and the focus moves on. The switch to dark mode comes in
 * between, so later checks of the page are made in the dark.
 */
import type { Locator } from 'playwright-core'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { drawMember, openAs } from '../member'
import { profileButton, tabTo, watchFocus } from '../page'
import { test } from '../test'
import { drawWords } from '../writing'

test('by keyboard alone a manager goes through all lists of tasks, into one and on, in light and dark', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { members, posts } = tenant.data
  const manager = members.find(({ username }) => username === 'kofi.eriksen')!
  const member = drawMember(tenant, random, {
    id: members.find(({ managerIds }) => managerIds.includes(manager.id))!.id,
  })
  const title = drawWords(random)
  // Colon and comma enclose the id in the JSON, so that 8 does not match 18 or 80.
  const task = posts.find(({ content }) => JSON.stringify(content.form.assigned_to ?? '').includes(`:${member.id},`))!
  task.content.title = title
  // Set back to not started, or completing it later could not raise the member's count by one.
  task.content.form.done = { name: 'done', value: 'Not started' }
  const press = async (element: Locator, key?: 'Shift+Tab' | 'ArrowRight') => {
    await tabTo(page, element, key)
    await page.keyboard.press('Enter')
  }
  await openAs(page, tenant, manager, '/tasks')
  const main = page.getByRole('main')
  const tab = (name: string) => main.getByRole('tab', { name })
  const row = (name: string | RegExp) => main.getByRole('button', { name })
  await tab('Assigned to me').focus()
  // Started once the focus has its first place; the function it returns is asked for its findings
  // in the last line.
  const unseen = await watchFocus(page)

  await press(tab('My team by member'), 'ArrowRight')
  const card = main.locator('[data-rows] > *').filter({ hasText: member.displayName })
  await press(card.getByRole('button', { name: 'Show tasks' }))
  const progress = card.getByText('tasks completed')
  // Takes the number at the start of the text and ignores the words after it.
  const completed = async () => Number.parseInt((await progress.textContent())!, 10)
  const before = await completed()
  await press(row(title), 'Shift+Tab')
  await page.getByRole('dialog').getByText(title).first().waitFor()
  // Changed in the data and not in the dialog, so the page gets no answer of its own to count
  // from.
  task.content.form.done.value = 'Completed'
  await page.keyboard.press('Escape')
  await row(title).and(page.locator(':focus')).waitFor()
  await expect.poll(completed).toBe(before + 1)
  await expectSound(page, card, 'a member’s tasks, light')
  await profileButton(page, manager).click()
  await page.getByRole('menuitem', { name: 'Switch to dark mode' }).click()
  // Closing the menu has to give the focus back to the button that opened it.
  await profileButton(page, manager).and(page.locator(':focus')).waitFor()
  await expectSound(page, card, 'a member’s tasks, dark')
  // The menu was worked by mouse, so the way by keyboard starts again from the task.
  await row(title).focus()
  await press(card.getByRole('button', { name: 'Hide tasks' }))

  await tabTo(page, tab('My team by member'), 'Shift+Tab')
  await press(tab('My team by task'), 'ArrowRight')
  await row(/Read the rules/).waitFor()
  await press(tab('Assigned by me'), 'ArrowRight')
  const rows = main.locator('[data-rows] > *')
  await expect.poll(() => rows.count()).toBe(30)
  // The first row is passed over; the second is completed, and the third is the one that should
  // then get the focus.
  const [, done = '', next = ''] = await rows.locator('.row-title').allInnerTexts()
  await press(row(done))
  await page.getByRole('dialog').getByText(done).first().waitFor()
  posts.find(({ content }) => content.title === done)!.content.form.done!.value = 'Completed'
  await page.keyboard.press('Escape')
  await row(done).waitFor({ state: 'detached' })
  await row(next).and(page.locator(':focus')).waitFor()

  await rows.nth(27).getByRole('button').focus() // the rows between are all alike
  await press(row('Load more tasks'))
  await expect.poll(() => rows.count()).toBe(60)
  // Rows 0 to 29 were there before, so 30 is the first of those just loaded: the reader goes on
  // where the list had ended.
  await rows.nth(30).locator(':focus').waitFor()
  await expectSound(page, main, 'more tasks, dark')
  expect(await unseen()).toEqual([])
})
