/*
 * Opens a room on a narrow screen, goes from a category's count to the tickets behind it, and
 * moves through the browser's history from there. The help desk stays in the document beneath the
 * tickets and is marked inert, so `isPageShown` and `hasFocus` judge by that attribute. The number
 * of tickets is compared with the count the server itself gives.
 */
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { openAs } from '../member'
import { test } from '../test'

test('on a phone, a room that opens with its help desk leads from a count to its tickets, and back', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { members, posts, rooms } = tenant.data
  const room = rooms.find(({ id }) => id === 70)!
  // The ampersand, the space, the percent sign and the plus have a meaning in addresses. If the
  // value went into one unescaped, `C&A` could arrive as `C`.
  const category = `C&A ${Math.floor(random() * 1e6)} 50%+`
  for (const post of posts.filter(({ roomId }) => roomId === room.id))
    if (random() < 0.5) post.content.form.category = { name: 'category', value: category }
  const reader = members.find(({ id }) => id === 8)!
  const input = { roomId: room.id, daysBack: 30 }
  // Asks the resolver directly, as the same reader and for the same 30 days that are chosen on the
  // page below.
  const counts = tenant.rootValue.getHelpDeskDashboard({ input }, { userId: reader.id }).category
  const { count } = counts.find(({ name }) => name === category)!

  await page.setViewportSize({ width: 390, height: 800 })
  await openAs(page, tenant, reader, '/rooms/70')
  const main = page.getByRole('main')
  // Keeps the tab within reach of the locator when it is hidden from assistive technology.
  const period = main.getByRole('tab', { name: 'Last 30 days', includeHidden: true })
  await period.click()
  const row = main.getByRole('button', { name: `${category} ${count}`, exact: true })
  await row.waitFor()
  await expectSound(page, main, 'a help desk')
  // As wide as the window, so nothing makes the page scroll sideways.
  expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(390)
  await row.press('Enter')

  const tickets = main.locator('[data-rows] > *')
  // The focus has to be in the main part and outside anything inert. Focus left on the covered
  // help desk does not count.
  const hasFocus = () => main.evaluate((all) => !!all.querySelector(':scope :focus:not([inert] *)'))
  const isPageShown = () => period.evaluate((tab) => !tab.closest('[inert]'))
  await expect.poll(() => tickets.count()).toBe(count)
  expect(await isPageShown()).toBe(false)
  expect(await hasFocus()).toBe(true)

  await page.goBack()
  await expect.poll(isPageShown).toBe(true)
  expect(await period.getAttribute('aria-selected')).toBe('true')
  await page.goForward()
  await expect.poll(isPageShown).toBe(false)
  // A reload clears what the page held in memory, so the chosen category has to be recovered from
  // elsewhere.
  await page.reload()
  await expect.poll(() => tickets.count()).toBe(count)
  expect(await isPageShown()).toBe(false)

  await main.getByRole('button', { name: 'Show all posts' }).press('Enter')
  await expect.poll(() => tickets.count()).toBeGreaterThan(count)
  // Showing everything widens the list without going back to the help desk, and the focus must not
  // get lost on the way.
  expect([await isPageShown(), await hasFocus()]).toEqual([false, true])
})
