/*
 * Tries the drawer on the right: its width under pointer and keys, the question on leaving a
 * half-written post, and its focus and survival while the route changes. Two tests take their
 * locators and the width reader from parts, while the phone test works through writingOf. Widths
 * are polled where they settle after opening or closing, but read at once during a drag. Later
 * steps build on earlier ones, as the width left by the drag is what the reload must bring back.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { openAs } from '../member'
import { expectProblems, forgiveProblems, test } from '../test'
import { inEveryLook } from '../workbench'
import { draftsOf, writingOf } from '../writing'

const parts = (page: Page) => {
  const drawer = page.locator('#right-drawer')
  return {
    drawer,
    edge: drawer.getByRole('separator'),
    write: page.getByRole('banner').getByRole('button', { name: 'New post' }),
    close: drawer.getByRole('button', { name: 'Close' }).first(), // the list of rooms has one, too
    // Gives 0 once the drawer is closed, so one reading serves for both its size and whether it is
    // open.
    width: () => drawer.evaluate((element) => element.clientWidth),
  }
}

test('the right drawer follows the pointer within its limits, and remembers where it was left', async ({
  page,
  server: { tenant },
}) => {
  await page.setViewportSize({ width: 1400, height: 800 })
  await openAs(page, tenant, tenant.data.members[0]!)
  const { edge, write, width } = parts(page)
  await write.dblclick() // counts once
  await expect.poll(width).toBe(650)

  const { x, y } = (await edge.boundingBox())!
  await page.mouse.move(x + 4, y + 40)
  await page.mouse.down()
  // The edge is held 4 px inside its box, so going to x - 96 moves it 100 px left: 650 + 100 =
  // 750. The other two places lie beyond the limits and end at 300 and 900. The 900 comes last, as
  // the reload has to find it.
  for (const [to, expected] of [
    [x - 96, 750],
    [1390, 300],
    [0, 900],
  ] as const) {
    await page.mouse.move(to, y + 40, { steps: 5 })
    expect(await width(), 'at once').toBe(expected)
  }
  await page.mouse.up()
  await page.reload()
  await write.click()
  await expect.poll(width).toBe(900)
  // The edge is on the left of the drawer, so a step to the right narrows it: 900 - 20 = 880.
  await edge.press('ArrowRight')
  await expect.poll(width).toBe(880)
  await page.setViewportSize({ width: 700, height: 800 })
  await expect.poll(width, { message: 'no wider than the screen' }).toBe(700)
})

test('on a phone, who doesn’t want to go back from a half-written post is asked once, and is where they were', async ({
  page,
  problems,
  server: { tenant },
}) => {
  await openAs(page, tenant, tenant.data.members[0]!)
  // Puts entries into the history, so that going back has somewhere to go within the app.
  for (const name of ['Calendar', 'Home', 'My tasks']) await page.getByRole('link', { name }).first().click()
  await page.setViewportSize({ width: 390, height: 800 })
  const { begin, title, expectClosed } = writingOf(page)
  await begin('Lost and found')
  await title.fill('Half a post')

  // the code of the question comes before anybody needs it
  await page.waitForFunction(() =>
    performance.getEntriesByType('resource').some(({ name }) => /ConfirmAction/.test(name)),
  )
  const question = page.getByRole('dialog', { name: 'close your post creation' })
  // The index of the present entry in the history: the same after Cancel, one less after Yes.
  const readPlace = () => page.evaluate(() => history.state.idx)
  const place = await readPlace()
  await page.evaluate(() => {
    for (const _ of 'ab') history.back() // two quick presses
  })
  await question.getByRole('button', { name: 'Cancel' }).click()
  await expect.poll(readPlace).toBe(place)
  expect(await question.count()).toBe(0)

  await page.evaluate(() => history.back())
  await question.getByRole('button', { name: 'Yes' }).click()
  await expectClosed()
  expect(await readPlace()).toBe(place - 1)
  expect(draftsOf(tenant).newest()).toMatchObject({ isDraft: true, title: 'Half a post' })
  forgiveProblems(problems, /Failed to fetch$/) // two quick presses have the browser break off a save
})

test('the right drawer takes the focus and gives it back, and stays over a change of route', async ({
  page,
  server: { tenant },
  problems,
}) => {
  await openAs(page, tenant, tenant.data.members[0]!)
  const { drawer, write, close, width } = parts(page)
  await write.press('Enter')
  const room = drawer.getByRole('combobox', { name: 'Room' })
  await expect.poll(() => room.evaluate((field) => field === document.activeElement)).toBe(true)
  // A mark set by hand is lost if the heading is built anew, so finding it later proves that the
  // same element has stayed.
  await drawer.getByRole('heading').evaluate((heading) => heading.setAttribute('data-kept', ''))
  await page.getByRole('link', { name: 'Calendar' }).first().click()
  await page.getByRole('heading', { name: /^\w+ \d{4}$/ }).waitFor()
  expect(await drawer.locator('[data-kept]').count()).toBe(1)

  // Makes the code of the next screen fail to load, to see that the drawer outlives that as well.
  await page.route('**/assets/**', (route) => route.abort())
  await page.getByRole('link', { name: 'Support' }).click()
  await page
    .getByRole('main')
    .getByRole('alert')
    .getByText('couldn’t be loaded. Please check your connection')
    .waitFor()
  expect(await drawer.locator('[data-kept]').count(), 'over a screen whose code did not come').toBe(1)
  await page.unroute('**/assets/**')
  await page.getByRole('link', { name: 'Calendar' }).first().click()
  await page.getByRole('heading', { name: /^\w+ \d{4}$/ }).waitFor()
  await expectProblems(problems, /ERR_FAILED/, /dynamically imported module/)

  await close.press('Enter')
  await expect.poll(width).toBe(0)
  expect(await write.evaluate((button) => button === document.activeElement)).toBe(true)
  expect(await drawer.getByRole('button').or(drawer.getByRole('separator')).count(), 'nothing to reach').toBe(0)

  await inEveryLook(page, tenant, async (place, windowWidth) => {
    await write.click()
    await expect.poll(width, { message: place }).toBe(windowWidth === 390 ? 390 : 650)
    await close.waitFor()
    await expectSound(page, drawer, place)
  })
})
