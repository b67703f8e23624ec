/*
 * Checks how posts become read and how the list keeps its place. Two tests mark all as read, once
 * with a refusal before the success and once with the answer lost. The other two walk through
 * posts by keyboard and on a narrow window, going back through the browser's history to compare
 * row states, focus and scroll position with what they were. Titles are drawn anew and set in the
 * tenant's data before the page opens, so that rows can be found by them.
 */
import type { Locator } from 'playwright-core'
import { expect } from 'vitest'
import { breakLine } from '../breakLine'
import { countsOf, drawTitles, feedOf, listOf } from '../feed'
import { openAs } from '../member'
import { expectProblems, test, UNREACHABLE } from '../test'

test('all is marked as read in every tab, once the server agrees', async ({
  page,
  context,
  random,
  problems,
  server: { tenant },
}) => {
  drawTitles(tenant, random)
  const [ada] = tenant.data.members
  await openAs(page, tenant, ada!)
  const other = await context.newPage()
  await other.goto('/')
  await listOf(other).rows.first().waitFor()
  // Gives one pair for each tab: its unread rows and its counts at Home. Comparing the pairs shows
  // both tabs at once.
  const unread = () =>
    Promise.all(
      [page, other].map(async (each) => [
        await listOf(each).panel.locator('[data-state=unread]').count(),
        await countsOf(each, 'Home').count(),
      ]),
    )
  // A tab that has nothing unread yet would make the later zeros meaningless, so all four numbers
  // must be above zero first.
  await expect.poll(async () => (await unread()).flat()).not.toContain(0)
  const before = await unread()

  // Just the first request is refused. The same button is pressed again below, and that time the
  // change has to reach both tabs.
  tenant.reply('MarkAllRead', { error: 'Not today', times: 1 })
  const markAll = page.getByRole('button', { name: 'Mark all as read' })
  await markAll.click()
  await page.getByRole('alert').waitFor()
  await expectProblems(problems, /Not today/)
  expect(await unread()).toEqual(before)
  await markAll.click()
  await expect.poll(unread).toEqual([
    [0, 0],
    [0, 0],
  ])
})

test('who marks all as read among the unread posts has none left, at home and in a room', async ({
  page,
  problems,
  server: { tenant },
}) => {
  // Every post gets another author and loses its views, so that the reader starts with unread
  // posts in the room as well as at home.
  for (const post of tenant.data.posts) Object.assign(post, { userId: 2, views: [] })
  await openAs(page, tenant, tenant.data.members[0]!)
  // The room goes first, and home must still show a row afterwards, since each round waits for one
  // before it marks anything.
  for (const path of ['/rooms/1', '/']) {
    await page.goto(path)
    await page.getByRole('switch', { name: 'Unread only' }).click()
    await listOf(page).rows.first().waitFor()
    const mendLine = await breakLine(page, 'MarkAllRead', false)
    await page.getByRole('button', { name: 'Mark all as read' }).click()
    await mendLine()
    await page.getByText('No unread posts').waitFor()
    expect(await listOf(page).rows.count()).toBe(0)
    await expectProblems(problems, UNREACHABLE)
    expect(await page.getByRole('alert').count(), 'only the answer got lost').toBe(0)
  }
})

test('the keyboard alone opens a post and steps on through the list', async ({ page, random, server: { tenant } }) => {
  drawTitles(tenant, random)
  const [ada, ben] = tenant.data.members
  const long = { body: { name: 'body', value: '<p>Read on.</p>'.repeat(100) } }
  // A hundred paragraphs make each post long enough to be scrolled by the wheel further down.
  for (const post of tenant.data.posts) Object.assign(post, { userId: ben!.id, views: [] }).content.form = long
  const [first, second, third, ...further] = (await feedOf(tenant, ada!, 10)) as [string, string, string]
  const { row, states, isInView } = listOf(page)
  const heading = (title: string) => page.getByRole('article').getByRole('heading', { name: title })
  await openAs(page, tenant, ada!)
  await row(first).waitFor()
  const focused = row(first).locator(':focus')
  // Tabs until the focus is inside the first row. The check comes before each press, so at most 70
  // presses are made before the test fails rather than going on for ever.
  for (let presses = 0; !(await focused.count()); presses++) {
    expect(presses).toBeLessThan(70)
    await page.keyboard.press('Tab')
  }
  expect(await states(first, second, third)).toEqual(['unread', 'unread', 'unread'])
  const text = page.getByRole('article').getByText('Read on.').first()
  for (const [key, title] of [
    ['Enter', first],
    ['ArrowDown', second],
    ['ArrowDown', third],
  ] as const) {
    await page.keyboard.press(key)
    await heading(title).waitFor()
    await text.waitFor() // whoever goes on before it comes hasn't read the post
  }
  expect(await states(first, second, third)).toEqual(['read', 'read', 'selected'])
  // Enter and the two arrow presses each left a step in the history, so three steps back lead to
  // the list.
  for (let steps = 0; steps < 3; steps++) await page.goBack()
  await page.getByRole('article').waitFor({ state: 'detached' })
  expect(new URL(page.url()).pathname).toBe('/')
  expect(await states(first, second, third)).toEqual(['read', 'read', 'read'])

  await page.keyboard.press('Enter') // the focus has gone on with the posts
  await heading(third).waitFor()
  for (const title of further) {
    await page.keyboard.press('ArrowDown')
    await heading(title).waitFor()
    await expect.poll(() => isInView(title)).toBe(true)
  }
  const last = heading(further.at(-1)!)
  const top = async (title: Locator) => (await title.boundingBox())?.y
  // Where a heading stands in a post that has just been opened. After the wheel has moved the last
  // post up, the one before it must start at this same height instead of taking over the scrolled
  // position.
  const atFirst = await top(last)
  await last.hover()
  await page.mouse.wheel(0, 1000)
  await expect.poll(() => top(last)).toBeLessThan(0)
  await page.keyboard.press('ArrowUp')
  await expect.poll(() => top(heading(further.at(-2)!))).toBe(atFirst)

  await page.getByRole('article').getByRole('button', { name: 'Like', exact: true }).click()
  const address = page.url()
  // The click has left the focus on a button inside the post. An arrow key pressed there must not
  // move on to another post.
  await page.keyboard.press('ArrowDown')
  expect(page.url(), 'who presses a button of the post reads on').toBe(address)
})

test('on a phone, who comes back from a post finds the list where it was', async ({
  page,
  random,
  server: { tenant },
}) => {
  const start = drawTitles(tenant, random)
  const [ada] = tenant.data.members
  for (const [index, notice] of tenant.data.notifications.entries())
    Object.assign(notice, { title: `${start} told ${index}.`, read: false })
  ada!.clientSettings.homefeedList = 'notificationList'
  await page.setViewportSize({ width: 390, height: 800 })
  await openAs(page, tenant, ada!)
  const { row, rows, place, isInView, scrollTo } = listOf(page)
  await scrollTo(40)
  const notice = row(`${start} told 35.`)
  await page.evaluate(() => document.fonts.ready)
  // at the press itself: on a busy machine the list may still come to rest before it
  const pressedAt = notice.evaluate(
    (row) =>
      new Promise<number>((resolve) => {
        const top = () => resolve(Math.round(row.closest('[tabindex="0"]')!.scrollTop))
        row.addEventListener('click', top, { capture: true, once: true })
      }),
  )
  await notice.click()
  const before = await pressedAt
  const article = page.getByRole('article').first()
  await article.waitFor()
  // both pages, and both again since one has been read
  await expect.poll(() => tenant.received('GetNotificationList').length).toBe(4)
  await expect.poll(async () => (await article.boundingBox())!.x).toBeLessThan(20)
  // A row whose content the browser skips through content-visibility counts as not drawn, although
  // it is in the document.
  const isDrawn = () =>
    notice.evaluate((row) => row.firstElementChild!.checkVisibility({ contentVisibilityAuto: true }))
  await expect.poll(isDrawn, { message: 'the row that slides back' }).toBe(true)
  await page.goBack()
  await article.waitFor({ state: 'detached' })
  expect(new URL(page.url()).pathname).toBe('/')
  await expect.poll(async () => [await place(), await rows.count()]).toEqual([before, 40])

  await page.getByRole('tab', { name: 'Home' }).click()
  await row(`${start}-`).first().waitFor()
  await scrollTo(60)
  const titles = await feedOf(tenant, ada!, 60)
  // Enter opens the post at index 44, and three arrow presses lead over 45 and 46 to 47. The list
  // must therefore have row 47 in view, not the row that was opened.
  await row(titles[44]!).locator('button').focus()
  await page.keyboard.press('Enter')
  for (const title of titles.slice(45, 48)) {
    await page.keyboard.press('ArrowDown')
    await article.getByRole('heading', { name: title }).waitFor()
  }
  await page.keyboard.press('ArrowLeft')
  await expect.poll(() => isInView(titles[47]!)).toBe(true)
  const held = await place()
  // One step for Enter and one for each of the three arrow presses. The list must stay where it
  // was held, with its 60 rows still loaded.
  for (let steps = 0; steps < 4; steps++) await page.goBack()
  await article.waitFor({ state: 'detached' })
  await expect.poll(() => isInView(titles[47]!)).toBe(true)
  expect([await place(), await rows.count()]).toEqual([held, 60])
})
