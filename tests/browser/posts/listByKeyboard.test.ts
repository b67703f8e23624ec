/*
 * Walks through the feed with nothing but Tab and Enter: opens a post, comments on it, returns to
 * the list and opens the next one. The titles of the rows that get the focus on the way are
 * collected, and they show whether the way back led to the row that was left.
 */
import type { Locator } from 'playwright-core'
import { expect } from 'vitest'
import { conversationOf } from '../conversation'
import { drawTitles, feedOf, listOf } from '../feed'
import { openAs } from '../member'
import { test } from '../test'
import { drawWords } from '../writing'

test('who answers a post far down the feed goes on by keyboard with the one after it', async ({
  page,
  random,
  server: { tenant },
}) => {
  drawTitles(tenant, random)
  const [ada] = tenant.data.members
  const titles = await feedOf(tenant, ada!, 21)
  const [opened, next] = titles.slice(19) as [string, string]
  const answer = drawWords(random)
  await openAs(page, tenant, ada!)
  await listOf(page).row(titles[0]!).waitFor()

  // A set keeps each title once, in the order of its first visit, so several stops inside one row
  // count as one.
  const passed = new Set<string>()
  const press = async (key: string) => {
    await page.waitForTimeout(250) // so that further pages of the feed can come
    await page.keyboard.press(key)
    const row = page.locator('main [data-rows] > :focus-within .row-title')
    for (const title of await row.allTextContents()) passed.add(title)
  }
  const pressOn = async (target: Locator) => {
    const hasFocus = () => target.evaluate((each) => each === document.activeElement)
    // Tab is pressed until the target itself has the focus. After 60 presses without success the
    // test fails instead of going round for ever.
    for (let presses = 0; !(await hasFocus()); presses++) {
      expect(presses, `on the way to ${target}`).toBeLessThan(60)
      await press('Tab')
    }
    await press('Enter')
  }
  const button = (name: string | RegExp) => page.getByRole('button', { name }).last()
  const heading = (name: string) => page.getByRole('article').getByRole('heading', { name })
  const { editor, comment, thread } = conversationOf(page)

  await page.getByRole('main').focus()
  await pressOn(listOf(page).row(opened).getByRole('button').first())
  await heading(opened).waitFor()
  // The rows passed on the way down don't matter. From here on only the opened post and its
  // successor may turn up.
  passed.clear()
  await pressOn(button('Skip to details'))
  await pressOn(page.getByRole('article').first().getByRole('button', { name: 'Comment' }))
  await editor.and(page.locator(':focus')).waitFor()
  await page.keyboard.type(answer)
  await pressOn(thread.getByRole('button', { name: 'Comment', exact: true }))
  await comment(answer).getByRole('button', { name: 'More' }).waitFor()
  await pressOn(button('Back to the list'))
  await pressOn(listOf(page).row(next).getByRole('button').first())
  await heading(next).waitFor()
  // A return to the top of the list would have added the titles of earlier rows here.
  expect([...passed]).toEqual([opened, next])
})
