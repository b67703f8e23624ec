import { expect } from 'vitest'
import { accessibilityFindings } from '../accessibility'
import { rememberMember } from '../member'
import { test } from '../test'

test('a long grid keeps its header in view and its cells can be changed by keyboard', async ({
  page,
  server: { tenant },
}) => {
  await rememberMember(page, tenant, tenant.data.members[0]!)
  /** The text of the element that has the focus, if it lies in view. */
  const seenFocus = () =>
    page.evaluate(() => {
      const { x, y, width, height } = document.activeElement!.getBoundingClientRect()
      const seen = document.elementFromPoint(x + width / 2, y + height / 2)
      return document.activeElement!.contains(seen) && document.activeElement!.textContent
    })
  for (const width of [390, 1280]) {
    await page.setViewportSize({ width, height: 800 })
    await page.goto('/workbench/datagrid')
    const header = page.getByRole('columnheader', { name: 'Key' })
    await header.waitFor()
    await page.mouse.move(200, 400)
    await page.mouse.wheel(0, 2000)
    await expect.poll(() => header.evaluate((element) => Math.round(element.getBoundingClientRect().top))).toBe(0)
    // The page may still scroll, and the header follows in the same frame, but a moment later.
    const isOnTop = () =>
      header.evaluate((element) => {
        const { x, y } = element.getBoundingClientRect()
        return element.contains(document.elementFromPoint(x + 20, y + 20))
      })
    await expect.poll(isOnTop).toBe(true)

    // down past the lower edge of the window
    await page.getByRole('gridcell', { name: 'Text 45', exact: true }).click()
    for (let row = 45; row < 60; row++) await page.keyboard.press('ArrowDown')
    await page.keyboard.type('Hallo')
    expect(await accessibilityFindings(page, page.getByRole('grid'))).toEqual([])
    await page.keyboard.press('Enter')
    await page.getByText('60: Text 60 → Hallo').waitFor()
    const changed = page.getByRole('gridcell', { name: 'Hallo' })
    await expect
      .poll(() => changed.evaluate((cell) => cell.getBoundingClientRect().bottom <= window.innerHeight))
      .toBe(true)

    // and up again past the header
    for (let row = 61; row > 30; row--) await page.keyboard.press('ArrowUp')
    const focused = page.getByRole('gridcell', { name: 'Text 30', exact: true })
    const isBelowHeader = async () => {
      const bottom = await header.evaluate((element) => element.getBoundingClientRect().bottom)
      return focused.evaluate((cell, edge) => cell.getBoundingClientRect().top >= edge - 2, bottom)
    }
    await expect.poll(isBelowHeader).toBe(true)

    // and to the very end, after a click
    await focused.click()
    await page.keyboard.press('Control+End')
    await expect.poll(seenFocus).toBe('Text 100')
  }

  // in a grid that scrolls its rows itself, too
  await page.goto('/languages')
  await page.getByRole('gridcell').first().click()
  await page.keyboard.press('ArrowDown')
  await page.keyboard.press('Control+End')
  const last = page.locator('[aria-rowindex="101"] [role=gridcell]').last()
  await expect.poll(seenFocus).toBe(await last.textContent())
})
