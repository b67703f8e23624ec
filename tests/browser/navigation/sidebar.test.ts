/*
 * Tries the menu in its two forms, as a column beside the screen on a desk and as a drawer on a
 * phone, where its code may also fail to load. On the desk the steps depend on one another: the
 * width left by the drags is changed by a key, kept over a reload and returned to when the
 * narrowed menu opens. On the phone the drawer is closed in several ways, and each time opened
 * again from the header.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { openAs } from '../member'
import { forgiveProblems, test } from '../test'

/**
 * Returns a function, so that expect.poll can measure anew at each try.
 */
const widthOf = (page: Page) => () => page.getByRole('navigation', { name: 'Menu' }).evaluate((nav) => nav.clientWidth)
const focused = (page: Page) => page.evaluate(() => document.activeElement?.getAttribute('aria-label'))

test('on a desk the menu keeps the width that the member gives it, or opens while it is used', async ({
  page,
  server: { tenant },
}) => {
  await openAs(page, tenant, tenant.data.members[0]!)
  const width = widthOf(page)
  const screenStart = () => page.getByRole('main').evaluate((main) => main.getBoundingClientRect().left)
  const edge = page.getByRole('separator', { name: 'Width of the menu' })
  await expect.poll(width).toBe(320)

  // what only administrators have in the corner doesn't cover the last rows
  const list = (await page.getByRole('navigation', { name: 'Menu' }).locator('.menu-tree').boundingBox())!
  const { y: top } = (await page.getByRole('button', { name: 'Edit theme' }).boundingBox())!
  expect(list.y + list.height).toBeLessThan(top)

  // Both drags go past a limit. The edge is held 4 px inside its box, so 320 + 496 = 816 is held
  // at 600, and then 600 - 584 = 16 at 200.
  for (const [by, limit] of [
    [500, 600],
    [-580, 200],
  ] as const) {
    const before = await screenStart()
    const { x, y } = (await edge.boundingBox())!
    await page.mouse.move(x + 4, y + 40)
    await page.mouse.down()
    await page.mouse.move(x + by, y + 40, { steps: 4 })
    // During the drag the menu alone changes; the screen beside it keeps its start until the
    // button is released.
    expect([await width(), await screenStart()]).toEqual([limit, before])
    await page.mouse.up()
    await expect.poll(screenStart).toBe(limit)
  }
  await edge.press('ArrowRight')
  await page.reload()
  await expect.poll(width).toBe(220)

  await page.getByRole('button', { name: 'Narrow the menu' }).click()
  // The pointer has to leave first, since the menu opens under it.
  await page.mouse.move(900, 400)
  await expect.poll(width).toBe(52)
  await page.mouse.move(20, 400)
  await expect.poll(width).toBe(220)
  await page.mouse.move(900, 400)
  await expect.poll(width).toBe(52)

  // the keyboard finds what the strip hides, and stays where it is
  await page.getByRole('textbox', { name: 'Find rooms' }).focus()
  await expect.poll(width).toBe(220)
  await page.getByRole('button', { name: 'Keep the menu wide' }).press('Enter')
  // The focus is still on the button, which now narrows the menu again. Its name changes back, but
  // the width stays 220 while the focus is inside.
  await page.keyboard.press('Enter')
  await page.getByRole('button', { name: 'Keep the menu wide' }).waitFor()
  expect([await width(), await focused(page)]).toEqual([220, 'Keep the menu wide'])
  await page.getByRole('main').focus()
  await expect.poll(width).toBe(52)
})

test('on a phone it slides in under the header, with the present screen in view', async ({
  page,
  server: { tenant },
}) => {
  await page.setViewportSize({ width: 390, height: 600 })
  await openAs(page, tenant, tenant.data.members[0]!)
  const opener = page.locator('header').getByRole('button', { name: 'Menu', includeHidden: true })
  const drawer = page.getByRole('dialog', { name: 'Menu' })
  const link = drawer.getByRole('link', { name: 'Support' })

  await opener.click()
  await expectSound(page, drawer, 'the drawer')
  expect(await drawer.boundingBox()).toEqual({ x: 0, y: 54, width: 320, height: 546 })
  await link.click()
  await drawer.waitFor({ state: 'hidden' })
  expect(new URL(page.url()).pathname).toBe('/support')

  await opener.click()
  // The row of the present screen has to end above the lower edge of the window, even if the list
  // must scroll for it.
  await expect.poll(() => link.evaluate((row) => row.getBoundingClientRect().bottom < innerHeight)).toBe(true)
  // At x = 380 this is beside the drawer, which is 320 px wide.
  await page.mouse.click(380, 300)
  await drawer.waitFor({ state: 'hidden' })
  expect(await focused(page)).toBe('Menu')
  await opener.click()
  await opener.click()
  await drawer.waitFor({ state: 'hidden' })

  await opener.click()
  await drawer.waitFor()
  await page.goBack()
  await drawer.waitFor({ state: 'hidden' })
})

test('a phone that the menu’s code doesn’t reach says so only to those who open the menu', async ({
  page,
  problems,
  server: { tenant },
}) => {
  await page.setViewportSize({ width: 390, height: 740 })
  const failures: string[] = []
  await page.route('**/assets/MobileSidebar*', (route) => {
    failures.push(route.request().url())
    return route.abort()
  })
  await openAs(page, tenant, tenant.data.members[1]!)
  const missing = page.getByText('couldn’t be loaded')
  await expect.poll(() => failures.length).toBeGreaterThan(1) // it has failed, and is asked for again
  // Nobody has opened the menu so far, so the failed loads must leave no message.
  expect(await missing.count()).toBe(0)
  await page.getByRole('button', { name: 'Menu' }).click()
  await missing.waitFor()
  expect(await page.getByRole('link', { name: 'Calendar' }).count(), 'a menu without its drawer').toBe(0)
  // Lifted before the press on Reload, or the code would be refused again.
  await page.unrouteAll()
  await page.getByRole('button', { name: 'Reload' }).click()
  await page.getByRole('link', { name: 'Calendar' }).waitFor()
  forgiveProblems(problems, /ERR_FAILED|dynamically imported module/)
})
