/*
 * Checks the frame around the screens: its use by keyboard, its accessibility in different looks,
 * and the unread numbers in its menu. The keyboard test goes forward with Tab only, so the names
 * it looks for must follow the order on the page. The second test repeats its checks for each look
 * that inEveryLook sets up, with the menus closed and then open. The last one raises a number
 * together with an event and compares it after a reload.
 */
import { getContrastRatio } from '@mui/material/styles'
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { openAs } from '../member'
import { backgroundOf, profileButton } from '../page'
import { test } from '../test'
import { inEveryLook } from '../workbench'

/**
 * Takes the label first, then the placeholder, then the text, so an input without a label is still
 * known by its placeholder.
 */
const focused = (page: Page) =>
  page.evaluate(() => {
    const { ariaLabel, textContent, placeholder } = document.activeElement as HTMLInputElement
    return ariaLabel || placeholder || textContent
  })

/** Presses Tab until something of this name has the focus; how often that took. */
async function tabTo(page: Page, name: string) {
  // The limit ends the search if the focus runs in a circle or is caught. The count is returned
  // because one caller requires the very first press to succeed.
  for (let presses = 1; presses <= 25; presses++) {
    await page.keyboard.press('Tab')
    if ((await focused(page))?.startsWith(name)) return presses
  }
  throw new Error(`25 times Tab didn't lead to "${name}"`)
}

/** How far the ring around what has the focus stands out from what lies behind it. */
async function ringContrast(page: Page) {
  const control = page.locator(':focus')
  // The ring is drawn as an outline, so its colour is read from the computed style of the focused
  // element.
  const ring = await control.evaluate((element) => getComputedStyle(element).outlineColor)
  return getContrastRatio(ring, await backgroundOf(control))
}

test('the keyboard alone leads from the sign-in to a room, and past a long menu', async ({
  page,
  look,
  server: { tenant },
}) => {
  const [ada] = tenant.data.members
  await page.goto('/')
  // The form must be there before the first Tab, or the presses would go to an empty page.
  await page.getByPlaceholder(look.phrases.login_password).waitFor()
  await tabTo(page, look.phrases.login_msg_email_or_usr)
  await page.keyboard.type(ada!.username)
  await tabTo(page, look.phrases.login_password)
  await page.keyboard.type(ada!.password)
  await page.keyboard.press('Enter')
  const menu = page.getByRole('navigation', { name: 'Menu' })
  await menu.getByRole('link', { name: 'Home' }).waitFor()

  for (const name of ['AppName', ada!.displayName, 'Search', 'Narrow the menu']) {
    await tabTo(page, name)
    // The contrast must exceed 3, measured against the background of the control itself, and the
    // name tells which control failed.
    expect(await ringContrast(page), name).toBeGreaterThan(3)
  }
  // the menu itself is one stop; arrows move within it
  await expect
    .poll(async () => {
      await page.keyboard.press('Tab')
      return menu.locator('li a:focus, li button:focus').count()
    })
    .toBe(1)
  // The focus is checked before each press, so at most 40 arrow presses are made before the test
  // gives up.
  for (let presses = 0; !(await focused(page))?.includes('Safety first'); presses++) {
    expect(presses).toBeLessThan(40)
    await page.keyboard.press('ArrowDown')
  }
  await page.keyboard.press('Enter')
  await page.getByRole('main').getByRole('heading', { name: 'Safety first' }).first().waitFor()
  expect(new URL(page.url()).pathname).toBe('/rooms/2')

  await page.reload()
  await menu.getByRole('link', { name: 'Home' }).waitFor()
  // The reload puts the focus back to the start of the page, so the skip link has to be the first
  // stop, before the long menu.
  expect(await tabTo(page, 'Skip to content')).toBe(1)
  await page.keyboard.press('Enter')
  await expect.poll(() => page.evaluate(() => document.activeElement?.tagName)).toBe('MAIN')
})

test('everybody can use the frame, narrow and wide, light and dark', async ({ page, server: { tenant } }) => {
  const [ada] = tenant.data.members
  await openAs(page, tenant, ada!)
  // A font that isn't loaded yields false in place of its weight, so the poll goes on until all
  // three weights are ready. Before that, the looks would be checked with fallback fonts.
  const fonts = () =>
    page.evaluate(() => Array.from(document.fonts, ({ status, weight }) => status === 'loaded' && weight))
  await expect.poll(fonts).toEqual(expect.arrayContaining(['400', '600', '700']))
  // Each opener is paired with the layer it opens. Locators are looked up anew on each use, so the
  // pairs hold for every look.
  const layers = [
    [profileButton(page, ada!), page.getByRole('menu')],
    [page.getByRole('banner').getByRole('button', { name: 'Menu' }), page.getByRole('dialog', { name: 'Menu' })],
  ] as const
  await inEveryLook(page, tenant, async (place) => {
    await expectSound(page, page.locator('body'), place)
    for (const [opener, layer] of layers) {
      if (!(await opener.isVisible())) continue // a desk has its menu on the page
      await opener.click()
      await layer.waitFor()
      await expectSound(page, layer, place)
      await page.keyboard.press('Escape')
      // The layer must be gone before the next opener is clicked, as it could still cover it.
      await layer.waitFor({ state: 'hidden' })
    }
  })
})

test('unread numbers rise as posts arrive, and are the same after a reload', async ({ page, server: { tenant } }) => {
  const { data, events } = tenant
  const ben = data.members[1]!
  // The tenant keeps this object, so raising l4 below changes what a reload will read as well.
  const counts = { l4: 97 }
  data.unreadCounts[ben.id] = counts
  await openAs(page, tenant, ben)
  const numberOf = (name: string) =>
    page
      .getByRole('navigation', { name: 'Menu' })
      .getByRole('link', { name })
      .first()
      .getByRole('img', { name: 'unread' })
  const room = data.rooms.find(({ id }) => id === 4)!.name
  // Only one room has unread posts, so its number and the one on Home must be equal throughout.
  const both = async () => [await numberOf(room).textContent(), await numberOf('Home').textContent()]
  await expect.poll(both).toEqual(['97', '97'])
  await expect.poll(() => events.count('unreadPostCountUpdate')).toBeGreaterThan(0)
  // From 97 the count goes to 98, 99 and 100, and the last is shown as "99+".
  for (const shown of ['98', '99', '99+']) {
    counts.l4++
    events.publish('unreadPostCountUpdate', { appId: 7, userId: ben.id, action: 'new', roomId: 4 })
    await expect.poll(both).toEqual([shown, shown])
  }
  await page.reload()
  // The number now comes from the tenant's stored count of 100, not from adding up events.
  await expect.poll(both).toEqual(['99+', '99+'])
})
