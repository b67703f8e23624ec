/*
 * Works the pages by keyboard and checks after each stretch where the focus went, whether it is
 * drawn and whether something lies over it. The tests read the browser's own focus, through
 * `:focus` locators or `document.activeElement`, so a step that loses it fails on the spot or runs
 * into a time limit. Their steps build on the focus that the previous one left, which is why their
 * order matters.
 */
import type { Page } from 'playwright-core'
import { commentAs } from 'tests/commentAs'
import { expect } from 'vitest'
import { CREW_CHAT } from '../chatting'
import { conversationOf } from '../conversation'
import { drawTitles, feedOf, listOf } from '../feed'
import { openAs } from '../member'
import { tabTo, watchFocus } from '../page'
import { test } from '../test'
import { drawWords, writingOf } from '../writing'

/**
 * The ring may be drawn by the focused element or by its `::after`, so a solid outline on either
 * is enough; `null` asks for the element itself.
 */
const showsRing = (page: Page) =>
  page.evaluate(() =>
    [null, '::after'].some((part) => getComputedStyle(document.activeElement!, part).outlineStyle === 'solid'),
  )

test('the keyboard shows where it is: past a list, at the start of the details, behind the panel for writing, and after a deletion', async ({
  page,
  random,
  server: { tenant },
}) => {
  // Titles come first, because the post is looked up by the title that the feed gives.
  drawTitles(tenant, random)
  const [ada] = tenant.data.members
  const [title] = (await feedOf(tenant, ada!, 1)) as [string]
  const post = tenant.data.posts.find(({ content }) => content.title === title)!
  const text = drawWords(random)
  await commentAs(tenant, ada!.id, post.id, text)
  const hasRing = () => showsRing(page)
  await openAs(page, tenant, ada!)
  await listOf(page).row(title).waitFor()
  const findUnseen = await watchFocus(page)
  await page.getByRole('button', { name: 'Skip the list' }).press('Enter')
  expect(await hasRing(), 'end of the list').toBe(true)
  expect(await findUnseen()).toEqual([])

  await listOf(page).row(title).getByRole('button').first().press('Enter')
  const { comment } = conversationOf(page)
  const more = comment(text).getByRole('button', { name: 'More' })
  await more.waitFor()
  await page.getByRole('button', { name: 'Skip to details' }).press('Enter')
  expect(await hasRing(), 'start of the details').toBe(true)

  const { drawer } = writingOf(page)
  const opacity = () => drawer.evaluate((element) => Number(getComputedStyle(element).opacity))
  await page.getByRole('banner').getByRole('button', { name: 'New post' }).press('Enter')
  // Opening alone is not enough: the field must have taken the focus before Shift+Tab can lead out
  // of the drawer.
  await drawer.getByRole('combobox', { name: 'Room' }).and(page.locator(':focus')).waitFor()
  expect(await opacity()).toBe(1)
  // The comment's button lies behind the drawer, which has to fade below half while the focus is
  // there, and to be whole again once the focus returns.
  await tabTo(page, more, 'Shift+Tab')
  await expect.poll(opacity).toBeLessThan(0.5)
  await tabTo(page, drawer.getByRole('combobox', { name: 'Room' }))
  await expect.poll(opacity).toBe(1)
  await drawer.getByRole('button', { name: 'Close' }).first().press('Enter')

  await more.press('Enter')
  await page.getByRole('menuitem', { name: 'Delete comment' }).press('Enter')
  await page.getByRole('dialog').getByRole('button', { name: 'Delete comment' }).press('Enter')
  // The focus has to land on the very article that tells of the deletion; if it fell back to the
  // body, this would wait in vain.
  await page.getByRole('article').filter({ hasText: 'has been deleted' }).and(page.locator(':focus')).waitFor()
  expect(await hasRing(), 'after a deletion').toBe(true)
})

test('whoever publishes a post, deletes it or creates a room goes on by keyboard where that leads', async ({
  page,
  random,
  server: { tenant },
}) => {
  const [ada] = tenant.data.members
  const title = drawWords(random)
  const start = page.locator('main:focus, [data-details-start]:focus')
  await openAs(page, tenant, ada!)
  const { begin, title: field, press } = writingOf(page)
  await begin('Crew lounge', 'Noticeboard')
  await field.fill(title)
  await press('Publish')
  const post = page.getByRole('article').first()
  await post.getByRole('heading', { name: title }).waitFor()
  // `attached` asks only that the focused element exists; the default would also want it to have a
  // visible box.
  await start.waitFor({ state: 'attached' })

  await post.getByRole('button', { name: 'More' }).press('Enter')
  await page.getByRole('menuitem', { name: 'Delete post' }).press('Enter')
  await page.getByRole('dialog').getByRole('button', { name: 'Delete post' }).press('Enter')
  const notice = page.getByText('This post has been deleted.')
  await notice.waitFor()
  await start.waitFor({ state: 'attached' })
  await tabTo(page, page.getByRole('main').getByRole('button', { name: 'Room settings' }).first())
  expect(await notice.evaluate((text) => !!text.closest('[data-covers-focus]')), 'faded').toBe(true)

  await page.getByRole('button', { name: 'Create a room: Rooms' }).press('Enter')
  const dialog = page.getByRole('dialog')
  const goOn = () => dialog.getByRole('button', { name: 'Continue' }).press('Enter')
  await dialog.getByRole('radio', { name: 'Discussion' }).press('Space')
  await goOn()
  await dialog.getByRole('textbox', { name: 'Room name' }).fill(title)
  // Waiting for each part keeps the next Enter from reaching the part before it a second time.
  for (const part of ['Folders', 'Settings', 'Invite']) {
    await goOn()
    await dialog.getByRole('region', { name: part }).waitFor()
  }
  await dialog.getByRole('button', { name: 'Save' }).press('Enter')
  await page.getByRole('main').getByRole('heading', { name: title }).waitFor()
  await start.waitFor({ state: 'attached' })
})

test('a row that is reached from the end of its list stays in view, and a screen that is clicked into has no ring', async ({
  page,
  server: { tenant },
}) => {
  const [, , chiara] = tenant.data.members
  const { id } = tenant.data.rooms.find(({ name }) => name === 'Crew lounge')!
  await openAs(page, tenant, chiara!, `/rooms/${id}`)
  await page.getByRole('button', { name: 'Skip the list' }).press('Enter')
  // The focus stood just past the list, so one step back enters it from its end.
  await page.keyboard.press('Shift+Tab')
  await page.locator('[data-rows] :focus').waitFor()
  // others come into view with it, and are drawn for the first time in the next frames
  for (let frame = 0; frame < 6; frame++) await page.evaluate(() => new Promise(requestAnimationFrame))
  const { y, height } = (await page.locator(':focus').boundingBox())!
  expect(y + height).toBeLessThanOrEqual(page.viewportSize()!.height)

  await page.getByRole('main').click({ position: { x: 2, y: 2 } })
  // The click gives the focus to the screen by mouse; the key press is what makes `:focus-visible`
  // match, and even then no outline may appear.
  await page.keyboard.press('PageDown')
  await page.locator('main:focus-visible').waitFor()
  expect(await showsRing(page)).toBe(false)
})

test('buttons that go with the last comments or messages leave the keyboard there, and none that floats covers it', async ({
  page,
  server: { tenant },
}) => {
  const [, ben] = tenant.data.members
  /** As long as there is such a button. */
  const pressAll = async (name: string) => {
    await page.getByRole('button', { name }).first().focus()
    // The focus stays on the button while there is more to load. Once the last part has come and
    // the button goes, it must move to something that is no button, or the loop would go on
    // pressing.
    while (await page.locator('button:focus').count()) {
      await page.keyboard.press('Enter')
      await page.waitForTimeout(50)
    }
  }
  await openAs(page, tenant, ben!, '/posts/51')
  await pressAll('Load previous comments')
  await page.locator('article:focus').waitFor()
  const isSeen = () =>
    page.evaluate(() => {
      // Asks what is topmost at the element's middle: for one at 100, 200 that is 40 wide and 20
      // high, the point 120, 210. The element or something inside it passes; a floating button
      // over it fails, and so does a middle outside the view, where nothing is found.
      const { left, top, width, height } = document.activeElement!.getBoundingClientRect()
      return document.activeElement!.contains(document.elementFromPoint(left + width / 2, top + height / 2))
    })
  for (let presses = 0; presses < 25; presses++) {
    await page.keyboard.press('Tab')
    expect(await isSeen(), `after ${presses}`).toBe(true)
  }
  await page.goto(CREW_CHAT)
  await pressAll('Fetch more')
  await page.getByRole('region', { name: 'Messages' }).and(page.locator(':focus')).waitFor()
})
