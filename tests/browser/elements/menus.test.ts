/*
 * Opens the menus of the workbench by mouse and by keyboard. The first test checks in each look
 * that a menu fits into the window and is accessible; the second follows the focus through a menu,
 * into a dialog and back to the button it all began with. A menu must be gone before the next is
 * opened, which is why both tests wait for it to be hidden or for the focus to return.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { test } from '../test'
import { inEveryLook, openWorkbench } from '../workbench'

const focused = (page: Page) => page.evaluate(() => document.activeElement?.textContent)

test('menus can be read and used by all, narrow and wide, light and dark', async ({ page, server: { tenant } }) => {
  await openWorkbench(page, tenant, 'menus')
  await inEveryLook(page, tenant, async (place, width) => {
    await page.setViewportSize({ width, height: 600 })
    for (const [name, content] of [
      ['More', 'Leave'],
      ['Drop-down menu', 'Settings'],
      ['Likes of a post', 'Ben Okafor'],
      ['Views of a post', 'Views before last edit'],
    ] as const) {
      await page.getByRole('button', { name, exact: true }).click()
      // A closed menu may stay in the page, so just the visible one is taken.
      const menu = page.locator('.MuiPopover-paper').filter({ visible: true })
      await menu.getByText(content).waitFor()
      // what came late has moved it
      await expect
        .poll(
          async () => {
            const { x, y, ...size } = (await menu.boundingBox())!
            // At a width of 390, a menu at 200 that is 180 wide ends at 380 and fits; at 220 it
            // would end at 400 and fail.
            return x >= 0 && y >= 0 && x + size.width <= width && y + size.height <= 600
          },
          { message: name },
        )
        .toBe(true)
      await expectSound(page, menu, `${name}, ${place}`)
      await page.keyboard.press('Escape')
      await menu.waitFor({ state: 'hidden' })
    }
  })
})

test('keys lead through a menu and back to its button', async ({ page, server: { tenant } }) => {
  await openWorkbench(page, tenant, 'menus')
  const more = page.getByRole('button', { name: 'More', exact: true })
  await more.focus()
  await page.keyboard.press('Enter')
  await expect.poll(() => focused(page)).toBe('Pin')
  // Up from the first entry goes round to the last.
  await page.keyboard.press('ArrowUp')
  expect(await focused(page)).toBe('Leave')
  await page.keyboard.press('ArrowUp')
  expect(await focused(page)).toBe('Quiet')
  // Space switches the entry and closes the menu; it is opened again below to see that the tick
  // was kept.
  await page.keyboard.press('Space')
  const isFocused = () => more.evaluate((button) => button === document.activeElement)
  await expect.poll(isFocused).toBe(true)
  await page.keyboard.press('Enter')
  await page.getByRole('menuitemcheckbox', { name: 'Quiet', checked: true }).waitFor()
  await page.keyboard.press('Escape')
  await expect.poll(isFocused).toBe(true)

  // a menu that stays in the page begins anew each time
  const dropDown = page.getByRole('button', { name: 'Drop-down menu' })
  for (const _ of [1, 2]) {
    await dropDown.focus()
    await page.keyboard.press('Enter')
    // The second round must begin at the first entry, though the first round ended at "Night
    // shift".
    await expect.poll(() => focused(page)).toBe('Profile')
    await page.keyboard.press('End')
    expect(await focused(page)).toBe('Night shift')
    await page.keyboard.press('Tab')
    await page.getByRole('menu').waitFor({ state: 'hidden' })
  }

  // the dialog that a menu opened gives the focus back to the menu's button; a double click leaves open what it opened
  const views = page.getByRole('button', { name: 'Views of a post' })
  await views.dblclick()
  await page.getByRole('button', { name: 'CSV' }).dblclick()
  const dialog = page.getByRole('dialog', { name: 'Where would you like the CSV emailed?' })
  await expectSound(page, dialog, 'report')
  await page.keyboard.press('Escape')
  await dialog.waitFor({ state: 'detached' })
  // The button that opened the dialog went away with its menu, so the focus belongs to the menu's
  // button.
  expect(await views.evaluate((button) => button === document.activeElement)).toBe(true)
})
