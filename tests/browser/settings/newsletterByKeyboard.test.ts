/*
 * Runs one keyboard journey in light and in dark: a newsletter is switched off, its preview,
 * history and a sent digest are opened in turn, and the first two items of a collection are
 * swapped. Names and subjects are written into the server's data before the page opens, so the
 * locators can look for them. Effects are read back from the same data objects. A focus watcher
 * runs from the first card to the end, and its findings must be empty.
 */
import type { Locator } from 'playwright-core'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { administratorOf, openAs } from '../member'
import { follow, showIn, tabTo, watchFocus } from '../page'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

/** All of the page within shows without being scrolled. */
function isWhole(frame: SVGElement | HTMLElement) {
  // A height of zero means the frame has no layout yet, and 0 === 0 would pass for a fit. So 600
  // of 600 is whole, while 640 in 600 and 0 in 0 are not.
  const { scrollHeight, clientHeight } = (frame as HTMLIFrameElement).contentDocument!.documentElement
  return clientHeight > 0 && scrollHeight === clientHeight
}

test.for(['light', 'dark'] as const)(
  'by keyboard alone a newsletter is switched off and looked at, and a collection sorted: %s',
  async (colorScheme, { page, problems, random, server: { tenant } }) => {
    const { data } = tenant
    const newsletter = data.newsletters[0]!
    const collection = data.collections[0]!
    Object.assign(newsletter, { status: 'active', subjectText: drawWords(random) })
    collection.value = drawWords(random)
    const sent = data.newsletterJobs.find(({ status }) => status === 'done')!
    sent.subjectText = drawWords(random)
    // The ids are copied now because the same record is compared after it has been saved in its
    // new order.
    const order = collection.config.items.map(({ itemId }) => itemId)

    const main = page.getByRole('main')
    const dialog = page.getByRole('dialog')
    const press = async (element: Locator, key = 'Enter') => {
      await tabTo(page, element)
      await page.keyboard.press(key)
    }
    // Focus may come back a moment after a dialog has gone, hence the polling. The locator serves
    // as the message, so a failure names the element.
    const expectFocus = (element: Locator) =>
      expect
        .poll(() => element.evaluate((each) => each === document.activeElement), { message: `${element}` })
        .toBe(true)
    const check = (part: Locator, what: string) => expectSound(page, part, `${what}, ${colorScheme}`)
    await showIn(page, tenant, colorScheme)
    await openAs(page, tenant, administratorOf(tenant), '/newsletter')
    const card = main.getByRole('group', { name: newsletter.subjectText })
    await card.waitFor()
    const unseen = await watchFocus(page)

    const opener = card.getByRole('button')
    await press(card.getByRole('switch'), 'Space')
    await expect.poll(() => newsletter.status).toBe('inactive')
    await check(main, 'the newsletters')
    // The opener comes before the switch in the tab order, so it is reached backwards.
    await tabTo(page, opener, 'Shift+Tab')
    await page.keyboard.press('Enter')
    await dialog.getByTitle('Preview').waitFor()
    await check(dialog, 'a newsletter')
    const schedule = dialog.getByRole('button', { name: 'View schedule' })
    await press(schedule)
    // Dialogs lie on top of one another here, and last() picks the one opened most recently.
    const job = dialog.last().getByRole('button').last()
    await job.waitFor()
    await check(dialog.last(), 'its history')
    await press(job)
    await dialog.last().getByText(sent.subjectText).waitFor()
    await expect.poll(() => dialog.last().locator('iframe').evaluate(isWhole)).toBe(true)
    await check(dialog.last(), 'a sent digest')
    // Escape closes one layer at a time, so focus returns in the reverse order of opening: to the
    // job, then the schedule button, then the card.
    for (const back of [job, schedule, opener]) {
      await page.keyboard.press('Escape')
      await expectFocus(back)
    }

    await follow(page, '/collections')
    const edit = main.getByRole('button', { name: `Edit: ${collection.value}` })
    await press(edit)
    // Space lifts the first item, the arrow moves it one place and the second Space puts it down.
    await press(main.locator('[aria-roledescription=sortable], [aria-roledescription=draggable]').first(), 'Space')
    await page.keyboard.press('ArrowRight')
    await page.keyboard.press('Space')
    await check(main, 'a collection')
    await press(main.getByRole('button', { name: 'Save' }))
    await page.getByText('Saved collection').waitFor()
    await expectFocus(edit)
    // With items a, b, c the stored order has to be b, a, c: the rest stays where it was.
    expect(collection.config.items.map(({ itemId }) => itemId)).toEqual([order[1], order[0], ...order.slice(2)])
    await expectProblems(problems, /appRouter.navigate/)
    expect(await unseen()).toEqual([])
  },
)
